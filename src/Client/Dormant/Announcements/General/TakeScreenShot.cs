/*
 * ScreenShot puts the id into TempInstance before broadcasting, so receivers can read it.
 */
using QelMessenger;

namespace QelNotify;

public class TakeScreenShot : Messenger<TakeScreenShot>
{
    public int id;

    public static void ScreenShot(int id)
    {
        TempInstance.id = id;
        TempInstance.BroadCast();
    }
}
