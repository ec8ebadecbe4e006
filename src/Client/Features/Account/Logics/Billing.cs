using Host;

namespace Qel.Logics;

[Pending("purchases")]
public class Billing : BaseLogic<Billing>
{
    [Pending("purchases")]
    public void ResetProductIds() => Pending.Note();
}
