/*
 * Renders a message as one text with nested texts for the links, so that a link wraps in line with
 * the words around it.
 */
import { StyleSheet, Text } from 'react-native';

import { openLink } from '@/core/device/links';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';

import { linkifyBody } from '../body-links';
import { bubbleStyles } from './styles';

/** The body of a text message. Its phone numbers, URLs and e-mail addresses are links. */
export function MessageText({ body }: { body: string }) {
  // Phone numbers go to this function without their scheme, so 'tel:123' passes '123'; other links
  // go to openLink.
  const call = usePhoneCall();
  return (
    <Text style={bubbleStyles.text}>
      {linkifyBody(body).map((segment, i) =>
        segment.type === 'text' ? (
          segment.value
        ) : (
          <Text
            key={i}
            role="link"
            style={styles.link}
            onPress={() =>
              segment.href.startsWith('tel:')
                ? call(segment.href.slice('tel:'.length))
                : void openLink(segment.href)
            }
          >
            {segment.value}
          </Text>
        ),
      )}
    </Text>
  );
}

/**
 * The underline is the only mark of a link; its colour comes from the text around it.
 */
const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
