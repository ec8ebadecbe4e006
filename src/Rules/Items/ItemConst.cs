namespace Qel.Consts;

/// <summary>Limits of items and tickets.</summary>
public static class ItemConst
{
    public const string DefaultIcon = "999";
    public const int MaxRandomEvolve = 5, ItemDisassemble_ResultIndex = 11;

    /// <summary>The steps at which the caps of the first three options rise.</summary>
    public const int ReforgeLevelUp_Transcend1 = 2, ReforgeLevelUp_Transcend2 = 4, ReforgeLevelUp_Transcend3 = 6;

    public static int MaxEvolve => Global.Int(1612, 6);
    public static int MaxUpgrade => Global.Int(1619, 6);
    public static int MaxTranscend => Global.Int(3090, 6);
    public static int MaxReforgeLevel => Global.Int(1940, 10);
    public static int HeroDailyLimit => Global.Int(1456);
    public static int ItemInvenMax => Global.Int(1102, 999);

    public static int CPvPTicketRechargeMax => Global.Int(1638);
    public static int OPvPTicketRechargeMax => Global.Int(1472);
    public static int GrandArenaTicketMax => Global.Int(3031);
    public static int WeekDailyLimit => Global.Int(1454);
    public static int WorldRaidTicketMax => Global.Int(3105, 3);

    public static int DMatchTicketRechargeMax => Global.Int(1725);
    public static int RaidTicketMax => Global.Int(1750, 10);
    public static int GuildRaidTicketMax => Global.Int(1964, 3);

    public static int GetEquipmentMaxUpgrade(int transcend) =>
        transcend is >= 1 and <= 6 ? Global.Int(3083 + transcend, transcend == 6 ? 25 : 10 + 2 * transcend) : MaxUpgrade;

    /// <summary>Transcending raises the caps of the first three options one after the other.</summary>
    public static int GetMaxOptionLevel(int transcend, int optionIndex) => optionIndex switch
    {
        0 when transcend >= ReforgeLevelUp_Transcend1 => Global.Int(3092, 15),
        1 when transcend >= ReforgeLevelUp_Transcend2 => Global.Int(3093, 15),
        2 when transcend >= ReforgeLevelUp_Transcend3 => Global.Int(3094, 15),
        _ => MaxReforgeLevel,
    };
}
