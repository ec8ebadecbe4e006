using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

// What stands between the player and a match.
public partial class Arena
{
    public const int SettlingText = Texts.SeasonCounted;
    private const int NoTicketText = 1300413;

    /// <summary>No unit may stand in two decks, and none may be empty.</summary>
    public bool IsEnableFormingTeam() => Hero.instance.HeroList.DistinctBy(static hero => hero.HeroUnit).Count() >= MaxRoundCount;

    /// <param name="checkContent">Whether the server keeps it open.</param>
    /// <param name="checkDungeon">Whether the player has come far enough.</param>
    public bool CheckContentEnable(bool checkContent, bool checkDungeon, bool notify)
    {
        if (TownContentsTable.table_.Values.FirstOrDefault(static row => row.eTownContents == TownContents.GrandArena) is not { } content)
            return false;
        if (checkContent && ContentHelper.CheckContentState(TownContents.GrandArena) == eContentState.NotOpen)
        {
            if (notify)
                ContentHelper.ShowClosedByServer();
            return false;
        }
        return !checkDungeon || ContentHelper.IsOpenContents(content.Index, notify);
    }

    public bool CheckMyParties() => IsCurrentContent() && DeckSizes().All(static heroes => heroes > 0);

    /// <summary>Tells the player what is in the way.</summary>
    public bool CheckBattlePossible()
    {
        if (!CheckContentEnable(true, true, true)) return false;
        int? obstacle = !IsSeasonTime()
            ? SettlingText
            : Dungeon.FullStorageText()
                ?? (
                    User.instance.GrandArenaTicket < 1 ? NoTicketText
                    : !CheckMyParties() ? Texts.EveryTeamNeedsHero
                    : null
                );
        if (obstacle is { } text) Dialog.Note(text);
        return obstacle is null;
    }

    /// <summary>The player could hide more heroes than he does.</summary>
    public bool CheckHiddenHeroRemain()
    {
        if (!IsCurrentContent()) return false;
        int total = DeckSizes().Sum(), hidden = MyArenaTeam.HiddenHeroes.Count + MyArenaTeam.PaidHiddenHeroes.Count;
        int limit = ArenaConst.HiddenHeroMax + (UsedItem ? ArenaConst.PaidHiddenHeroMax : 0);
        QelDebug.Log($"<color=orange>CheckHiddenHeroRemain</color> (Hiddens: {hidden} / {limit}), (TotalHeroes: {total})");
        return hidden < limit && hidden < total;
    }

    private IEnumerable<int> DeckSizes() => Enumerable.Range(0, MaxRoundCount).Select(deck => MyArenaTeam.GetParty((byte)deck)!.HeroCount);

    private static bool IsCurrentContent()
    {
        if (Dungeon.instance.BattleDungeonType == DungeonType.GrandArena) return true;
        QelDebug.LogError("Current battle dungeon type is not GrandArena");
        return false;
    }
}
