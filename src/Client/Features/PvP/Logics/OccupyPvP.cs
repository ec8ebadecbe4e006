using Host;

namespace Qel.Logics;

[Pending("occupation PvP")]
public class OccupyPvP : BaseLogic<OccupyPvP>
{
    [Pending("occupation PvP")]
    public static void CallbackRequestPVPSeasonReward() => Pending.Note();
}
