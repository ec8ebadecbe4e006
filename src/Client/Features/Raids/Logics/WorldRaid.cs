using Host;

namespace Qel.Logics;

[Pending("the world raid")]
public class WorldRaid : BaseLogic<WorldRaid>
{
    [Pending("the world raid")]
    public static void RequestWorldRaidSeason(bool checkOpen, bool checkDungeon, bool notify, Action<bool>? callback, bool isAsync)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("the world raid")]
    public static void RequestWorldRaidPartyList(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the world raid")]
    public static void CallbackRequestSeasonReward() => Pending.Note();
}
