/*
 * Accepts a width and height but uses neither; the call only reaches Pending.Note.
 */
using Host;

[Pending("rules of the screen's size")]
public class ScreenResolution : QelSingleton<ScreenResolution>
{
    [Pending("rules of the screen's size")]
    public void ChangeReolution(int width, int height) => Pending.Note();
}
