using Host;

namespace Qel.Logics;

[Pending("the offerwall kit")]
public class Promotion : BaseLogic<Promotion>
{
    [Pending("the offerwall kit")]
    public static void PlacementShow(string name) => Pending.Note();

    [Pending("the offerwall kit")]
    public static bool ShowEndingBanner()
    {
        Pending.Note();
        return default;
    }
}
