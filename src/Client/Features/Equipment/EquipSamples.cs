using Qel.Shared;

/// <summary>Pieces in the sample player's bag, for the pictures of the equipment's windows.</summary>
internal static class EquipSamples
{
    private const int FineSword = 20801, Count = 14;
    private const long FirstSerial = 900_001;

    /// <summary>Another piece of the same kind as the first.</summary>
    public const long Twin = FirstSerial + 3;

    /// <summary>Fills the bag, and tells the serial of its first piece, which has grown so far.</summary>
    public static long Piece(int upgrade, int transcend = 0, int stars = 6)
    {
        for (int i = 0; i < Count; i++)
        {
            int grade = i == 0 ? upgrade : 10;
            Qel.Logics.Item.instance.AddEquipItem(
                new EquipItem
                {
                    Id = FineSword + (i % 3 == 0 ? 0 : i % 5),
                    Serial = FirstSerial + i,
                    Evolve = stars,
                    Upgrade = grade,
                    WValue = i == 0 ? transcend : 0,
                    Lock = i == 5,
                    Exp = EquipUpgradeRules.ExpBelow(EquipUpgradeType.HeroEquip_Upgrade, grade, 6, stars) + (i == 0 ? 900 : 0),
                    RandomStatus1 = 10,
                    RandomStatus2 = 6,
                    RandomStatus3 = 3,
                    RandomStatus4 = 1,
                    RandomStatus5 = 2,
                },
                false,
                false
            );
        }
        return FirstSerial;
    }
}
