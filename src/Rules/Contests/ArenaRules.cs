namespace Qel.Shared;

/// <summary>The grand arena: three decks against three, and two rounds win.</summary>
public static class ArenaRules
{
    public const int Stage = 420001, Rounds = 3, RoundsToWin = 2, Opponents = 3, PaidHidden = 3, HidingPotion = 8101;

    public static int FreeHidden => Global.Int(3029);

    public static int StartScore => Global.Int(3034);
}
