package app.velmora.calls;

import android.content.Context;
import android.content.SharedPreferences;

import java.util.regex.Matcher;
import java.util.regex.Pattern;

/**
 * Remembers for which user this phone accepts calls, by an identity such as "mobile-12". It is
 * stored on the phone, since an incoming call may start the app, and the calling service isn't
 * always told about a sign-out.
 */
class CallOwner {
  private static final String IDENTITY = "identity";
  private static final Pattern PERSON = Pattern.compile("(?:mobile|web)-(\\d+)");

  private final SharedPreferences kept;

  CallOwner(Context context) {
    kept = context.getSharedPreferences("calls", Context.MODE_PRIVATE);
  }

  /** The stored identity. Empty after a sign-out, and null if none was ever stored. */
  String getIdentity() {
    return kept.getString(IDENTITY, null);
  }

  void setIdentity(String identity) {
    kept.edit().putString(IDENTITY, identity).apply();
  }

  /** Whether a call may be for this phone's user. A call that names no user is for everybody. */
  boolean isCalled(String to) {
    String identity = getIdentity();
    if (identity == null) return true;
    String called = personIn(to);
    return !identity.isEmpty() && (called == null || called.equals(personIn(identity)));
  }

  private static String personIn(String name) {
    Matcher person = PERSON.matcher(name == null ? "" : name);
    return person.find() ? person.group(1) : null;
  }
}
