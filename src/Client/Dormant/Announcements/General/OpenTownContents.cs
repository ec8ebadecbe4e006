/*
 * A signal without data; receivers act on its type alone.
 */
using QelMessenger;

namespace QelNotify;

public class OpenTownContents : Messenger<OpenTownContents>;
