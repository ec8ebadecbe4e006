/*
 * Tells whether the blur plays; a reset turns it off.
 */
using QelMessenger;

namespace QelNotify;

public class UI_PlayBlur : Messenger<UI_PlayBlur>
{
    public bool play;

    protected override void OnReset() => play = false;
}
