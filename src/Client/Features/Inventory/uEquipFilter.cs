using Host;

[Pending("the filter of equipment")]
public class uEquipFilter : UIBase
{
    /// <summary>The parts of the popup that are shown.</summary>
    [Flags]
    public enum ViewType { EquipType = 1, Evolve = 2, Tier = 4, OptionType = 8, Bottom = 16, All = EquipType | Evolve | Tier | OptionType | Bottom }
}
