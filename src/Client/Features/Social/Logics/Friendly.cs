using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("friendly matches")]
public class Friendly : BaseLogic<Friendly>
{
    [Pending("friendly matches")]
    public void RequestAsyncFriendlyPvPInfo(long userId, Action? callback) => Pending.Note();

    [Pending("friendly matches")]
    public void ResponseAsyncFriendlyPvPInfo(AsyncFriendlyPvPInfoResp resp, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("friendly matches")]
    public eMainViewType PrevViewType { get; set; } = eMainViewType.TownView;

    [Pending("friendly matches")]
    public void RecoveryPartyPresetIndex(DungeonType dungeonType) => Pending.Note();
}
