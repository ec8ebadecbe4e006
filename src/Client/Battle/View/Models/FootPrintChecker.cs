using Host;

[Pending("footprints")]
public class FootPrintChecker : QelScenelet
{
    /// <summary>Where the map shows footprints, the unit leaves some from now on.</summary>
    [Pending("footprints")]
    public static void Follow(ZORBattleObject unit) => Pending.Note();
}
