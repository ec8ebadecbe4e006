using Host;

namespace Qel.Logics;

[Pending("the publisher's kit")]
public class Community : BaseLogic<Community>
{
    [Pending("the publisher's kit")]
    public void HideWidget() => Pending.Note();
}
