using Host;

[Pending("the notice banner")]
public class uPopupNotice : UIBase
{
    [Pending("the notice banner")]
    public static void ShowNotice() => Pending.Note();
}
