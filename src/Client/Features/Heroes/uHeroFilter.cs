using Host;

[Pending("the filter of heroes")]
public class uHeroFilter : UIBase
{
    /// <summary>The parts of the popup that are shown.</summary>
    [Flags]
    public enum ViewType
    {
        BattleType = 1, Evolve = 2, Tier = 4, Rank = 8, ETC = 16, Bottom = 32, ConfirmBtn = 64, RegisterBtn = 128,
        Basic = BattleType | Evolve | Tier | Rank,
        All = Basic | ETC,
        Confirm = Bottom | ConfirmBtn,
        Register = Bottom | RegisterBtn,
    }
}
