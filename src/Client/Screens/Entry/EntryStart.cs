using Qel;
using Qel.Logics;
using Qel.Shared;
using EntryCheck = Qel.Logics.Dungeon.EntryCheck;

/// <summary>What the start buttons of the entry panels have in common.</summary>
public static class EntryStart
{
    private const int NoticeTitle = 1132, StartText = 1351, EmptyPartyText = 3171, RoomInPartyText = 3023, GoldFullText = 4627;
    private const int HeroesFullText = 3158, SpiritsFullText = 3227, BagFullText = 3159;

    /// <summary>Goes on if party and bags allow it, or if the player wants to all the same; otherwise tells him why not.</summary>
    public static void CheckParty(DungeonType dungeonType, Action start)
    {
        switch (Dungeon.CheckHeroList(dungeonType))
        {
            case EntryCheck.Success: GoOn(); break;
            case EntryCheck.EmptyParty: uPopupSimple.ShowSimplePopup(EmptyPartyText); break;
            case EntryCheck.FullHeroInventory: uPopupSimple.ShowSimplePopup(HeroesFullText); break;
            case EntryCheck.FullSpiritInventory: uPopupSimple.ShowSimplePopup(SpiritsFullText); break;
            case EntryCheck.FullInventory: uPopupSimple.ShowSimplePopup(BagFullText); break;
            case EntryCheck.NotFullParty: Ask(RoomInPartyText, GoOn); break;
            case EntryCheck.FullGold: Ask(GoldFullText, GoOn); break;
        }

        void GoOn() => Party.instance.CheckPartyHeroIsDevStep(start);
    }

    public static void Ask(int question, Action start) =>
        uPopupCommon.OpenUI(PopupType.TitleConfirm, NoticeTitle.zorSystemString(), question.zorSystemString(), StartText, confirmed =>
        {
            if (confirmed) start();
        });

    /// <summary>Asks the server for the battle that was made ready, if there is energy for it.</summary>
    public static void ReqGameStart()
    {
        if (Dungeon.CheckNeedEnergy(DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex), true)) CheckConnectionCoroutine.Start(ProtocolLobby.GameStart, false);
    }
}
