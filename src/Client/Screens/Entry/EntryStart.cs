using Qel;
using Qel.Logics;
using Qel.Shared;
using EntryCheck = Qel.Logics.Dungeon.EntryCheck;

/// <summary>What the start buttons of the entry panels have in common.</summary>
public static class EntryStart
{
    private const int RoomInPartyText = 3023;
    private const int FallenText = 3656, CoinsFullText = 4625;
    private const int RepeatWaitKey = 3110, CurrencyFullText = 4806;

    /// <summary>Seconds before a repeated run goes on from its entry window.</summary>
    public static float RepeatWait => Global.Int(RepeatWaitKey);

    /// <summary>Goes on if party and bags allow it, or if the player wants to all the same; otherwise tells him why not.</summary>
    public static void CheckParty(DungeonType dungeonType, Action start)
    {
        int level = DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex).NeedLevel;
        if (Qel.Logics.User.instance.Level < level)
        {
            Dialog.Note(string.Format(null, Texts.AccountLevelTooLow.zorSystemString(), level));
            return;
        }
        switch (Dungeon.CheckHeroList(dungeonType))
        {
            case EntryCheck.Success: GoOn(); break;
            case EntryCheck.EmptyParty: Dialog.Note(Texts.EmptyParty); break;
            case EntryCheck.FullHeroInventory: Dialog.Note(Texts.HeroesFull); break;
            case EntryCheck.FullInventory: Dialog.Note(Texts.BagFull); break;
            case EntryCheck.DieHero: Dialog.Note(FallenText); break;
            case EntryCheck.NotFullParty when dungeonType == DungeonType.Infinity: GoOn(); break;
            case EntryCheck.FullHeroCoin: Dialog.Ask(CoinsFullText, GoOn, confirm: Texts.Start); break;
            case EntryCheck.NotFullParty: Dialog.Ask(RoomInPartyText, GoOn, confirm: Texts.Start); break;
            case EntryCheck.FullGold: Dialog.Ask(Texts.GoldFullQuestion, GoOn, confirm: Texts.Start); break;
        }

        void GoOn() => Party.instance.CheckPartyHeroIsDevStep(start);
    }

    /// <summary>Asks first when what a battle pays of that currency would be lost.</summary>
    public static void AskIfFull(eResrouceType currency, int item, Action goOn, Action? declined)
    {
        if (!Qel.Logics.User.instance.CheckResourceMax(currency, 0))
            goOn();
        else
            uPopupCommon.OpenUI(
                PopupType.Confirm,
                ResultTexts.Format(CurrencyFullText, ItemTable.GetData(item).ItemName.zorLevelString()),
                confirm: Texts.Start,
                callback: confirmed => (confirmed ? goOn : declined)?.Invoke()
            );
    }

    /// <summary>Asks when a repeated run shall stop, and keeps the answer.</summary>
    public static void OpenRepeatSettings(Action begin)
    {
        uContinuousBattleSetting? settings = null;
        uPopupCommon.OpenUI<uContinuousBattleSetting>(
            PopupType.ContentsTitleConfirmNotClose,
            Texts.RepeatBattles,
            confirm: Texts.Begin,
            contents: made => (settings = made).Init(),
            callback: confirmed =>
            {
                if (!confirmed || settings == null)
                    return;
                settings.SaveCondition();
                begin();
            }
        );
    }

    /// <summary>Asks the server for the battle that was made ready, if there is energy for it.</summary>
    public static void ReqGameStart()
    {
        if (Dungeon.CheckNeedEnergy(DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex)))
            CheckConnectionCoroutine.Start(ProtocolLobby.GameStart, false);
    }
}
