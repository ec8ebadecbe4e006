using Host;

namespace Qel.Logics;

[Pending("purchases")]
public class Billing : BaseLogic<Billing>
{
    [Pending("purchases")]
    public System.Collections.IEnumerator CoProductRestore(bool showPopup, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
        yield break;
    }

    [Pending("purchases")]
    public void ResetProductIds() => Pending.Note();
}
