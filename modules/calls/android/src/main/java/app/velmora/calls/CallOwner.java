package app.velmora.calls;

import android.content.Context;
import android.content.SharedPreferences;

import java.util.regex.Matcher;
import java.util.regex.Pattern;

/**
 * In whose name this phone takes calls, such as "mobile-12". The phone remembers it, since a call may be
 * what starts the app, and a sign-out doesn't always reach the service that sends the calls.
 */
class CallOwner {
  private static final String IDENTITY = "identity";
  private static final Pattern PERSON = Pattern.compile("(?:mobile|web)-(\\d+)");

  private final SharedPreferences kept;

  CallOwner(Context context) {
    kept = context.getSharedPreferences("calls", Context.MODE_PRIVATE);
  }

  /** Empty for nobody, and null on a phone that was never told. */
  String getIdentity() {
    return kept.getString(IDENTITY, null);
  }

  void setIdentity(String identity) {
    kept.edit().putString(IDENTITY, identity).apply();
  }

  /** Whether a call may be for the owner. One that names no person is for whoever is there. */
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
