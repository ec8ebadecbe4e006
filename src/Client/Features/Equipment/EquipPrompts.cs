using Piece = Qel.Objects.EquipItem;

/// <summary>What the player is asked before something is used up.</summary>
internal static class EquipPrompts
{
    public const int LockedText = Texts.LockedPieceQuestion, PreciousText = 1300072;

    /// <summary>A locked piece is taken only when the player agrees and the server has unlocked it.</summary>
    public static void TakeUnlocked(Piece piece, Action take)
    {
        if (piece.Lock) AskAndUnlock(LockedText, piece.Serial, take, null);
        else take();
    }

    /// <summary>Asks before a locked or upgraded piece is taken.</summary>
    public static void TakeUnlessPrecious(Piece piece, Action take, Action? declined = null)
    {
        if (piece.Lock || piece.Upgrade > 0) AskAndUnlock(PreciousText, piece.Serial, take, declined);
        else take();
    }

    private static void AskAndUnlock(int question, long serial, Action take, Action? declined) => Dialog.Ask(question, () =>
    {
        if (Qel.Logics.Item.instance.GetEquipItem(serial) is { Lock: true })
            Qel.Logics.Item.instance.RequestMaterialEquipUnLock(serial, take);
        else
            take();
    }, declined);
}
