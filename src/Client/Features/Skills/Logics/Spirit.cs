using Host;

namespace Qel.Logics;

[Pending("spirits")]
public class Spirit : BaseLogic<Spirit>
{
    [Pending("spirits")]
    public void AddSpirit(Shared.Spirit spirit) => Pending.Note();
}
