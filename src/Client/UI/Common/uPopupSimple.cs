using Host;

[Pending("short notices")]
public class uPopupSimple : UIBase
{
    [Pending("short notices")]
    public static void ShowSimplePopup(string text) => Pending.Note();

    [Pending("short notices")]
    public static void ShowSimplePopup(int systemStringIndex) => Pending.Note();
}
