/*
 * Opens the screens for levelling up, reforging, transcending and combining pieces. The first
 * three look the piece up by wearer and serial and return silently if it is not found; its state
 * then decides between a note and the screen. Combining opens without a check, and takes a serial
 * only as a first choice.
 */
using Qel.Helpers;
using Qel.Shared;

/// <summary>The ways into the screens on which a piece grows. Each tells the player why a piece can't grow that way.</summary>
public static class EquipmentWindows
{
    public const int FullyUpgradedText = 1408;
    private const int OptionsCappedText = 6007, NoOptionsText = 6008, KindDoesNotTranscendText = 11195, FullyTranscendedText = 11196;

    public static void OpenLevelUp(long heroId, long serial)
    {
        if (ItemHelper.FindEquipItem(heroId, serial) is not { } piece) return;
        if (piece.IsMaxUpgrade()) Dialog.Note(FullyUpgradedText);
        else UIManager.OpenUI<uEquipment_LevelUp>(eUIType.lobby_EquipLevelUp, window =>
        {
            // The level-up screen gets its piece through Init once the window is handed over, not
            // through a parameter as the others do.
            if (window != null) window.Init(heroId, serial);
        });
    }

    public static void OpenReforge(long heroId, long serial)
    {
        if (ItemHelper.FindEquipItem(heroId, serial) is not { } piece || !CheckReforge(piece.Facts)) return;
        var info = new ReforgeInfo();
        info.SetInfo(heroId, serial);
        UIManager.OpenUI(eUIType.lobby_EquipItemReforge, info);
    }

    public static void OpenTranscend(long heroId, long serial)
    {
        if (ItemHelper.FindEquipItem(heroId, serial) is not { } piece || !piece.IsValidTranscend()) return;
        // The kind is checked before the step reached, and only a piece at its highest upgrade
        // gets through to the screen.
        if (!piece.IsValidTranscendSubType())
            Dialog.Note(KindDoesNotTranscendText);
        else if (piece.IsMaxTranscend())
            Dialog.Note(FullyTranscendedText);
        else if (piece.IsMaxUpgrade())
            UIManager.OpenUI(eUIType.lobby_EquipItemTranscend, new uEquipment_Transcend.Param { heroId = heroId, serial = serial });
    }

    /// <param name="serial">A piece of the bag that is chosen at once.</param>
    public static void OpenCombine(CombineType mode, long serial = -1)
    {
        var param = uEquipment_Combine.Param.Pop();
        (param.CombineType, param.Serial) = (mode, serial);
        UIManager.OpenUI(eUIType.lobby_EquipItemCombine, param);
    }

    internal static bool CheckReforge(PieceFacts piece)
    {
        if (EquipGrowthRules.OpenOptions(piece).Count > 0) return true;
        // No open option has two causes: a count above 0 means that the piece has options but none
        // is open, and 0 that it has none at all.
        Dialog.Note(EquipGrowthRules.ReforgeOptionCount(piece) > 0 ? OptionsCappedText : NoOptionsText);
        return false;
    }
}
