/*
 * Holds the messages for the MemoryPack side of the wire benchmarks, as plain properties from
 * which its source generator makes the formatters; for that the classes are partial. PlainHeroList
 * and PlainHeroExp are the two roots, and the other classes hang below the list. Members are
 * written in the order of their declaration, so moving or inserting one changes the bytes. The
 * comparison holds only while Samples fills these classes and the wire classes alike.
 */
using MemoryPack;

namespace Qel.Bench.Wire;

// The same data as in the wire classes of the same name, for MemoryPack.

[MemoryPackable]
public partial class PlainHeroList
{
    public long UserId { get; set; }
    public bool Result { get; set; }
    public int ResultCode { get; set; }
    /// <summary>
    /// MemoryPack keeps null apart from an empty list, so each comes back as it was.
    /// </summary>
    public List<PlainHero>? Heroes { get; set; }
}

[MemoryPackable]
public partial class PlainHeroExp
{
    public long UserId { get; set; }
    public bool Result { get; set; }
    public int ResultCode { get; set; }
    public long HeroId { get; set; }
    public int Level { get; set; }
    public long Exp { get; set; }
    /// <summary>
    /// The elements follow a length of four bytes: the three materials of the sample take 4 + 3 * 8
    /// = 28 bytes.
    /// </summary>
    public List<long>? Materials { get; set; }
    public int UseGold { get; set; }
}

[MemoryPackable]
public partial class PlainHero
{
    public long HeroId { get; set; }
    public int Unit { get; set; }
    public int Level { get; set; }
    public int Upgrade { get; set; }
    public int Evolve { get; set; }
    public int Rank { get; set; }
    /// <summary>
    /// Null for all sample heroes but the first 50, and then only the length field is written.
    /// </summary>
    public List<PlainEquipItem>? Gears { get; set; }
    public PlainSkills? Skills { get; set; }
    public byte BattleHeroIdx { get; set; }
    public int Skin { get; set; }
    public long Exp { get; set; }
    public bool Lock { get; set; }
    public PlainRewardFlags? RewardFlags { get; set; }
    public DateTime RegTime { get; set; }
    public int Overpower { get; set; }
    public bool Seal { get; set; }
    /// <summary>
    /// The samples leave this at zero, yet it takes its two bytes, as MemoryPack writes numbers at
    /// full width.
    /// </summary>
    public short EnchantBonus { get; set; }
    public short CubeEnchantBonus { get; set; }
    public List<PlainSkill>? Potentiality { get; set; }
    public short LimitBeyondBonus { get; set; }
}

[MemoryPackable]
public partial class PlainRewardFlags
{
    public bool RankReward1 { get; set; }
    public bool RankReward2 { get; set; }
    public bool RankReward3 { get; set; }
    public bool RankReward4 { get; set; }
    public bool RankReward5 { get; set; }
    public bool RankReward6 { get; set; }
    public bool RankReward7 { get; set; }
}

[MemoryPackable]
public partial class PlainSkills
{
    public PlainSkill? Active { get; set; }
    public PlainSkill? Active2 { get; set; }
    public List<PlainSkill>? Passive { get; set; }
    public PlainSkill? Ultimate { get; set; }
    public PlainSkill? Rank { get; set; }
    public PlainSkill? Line { get; set; }
    public List<PlainSkill>? Potentiality { get; set; }
}

[MemoryPackable]
public partial class PlainSkill
{
    /// <summary>
    /// A skill takes the same room whatever its numbers: a header byte and 4 + 4 bytes.
    /// </summary>
    public int Id { get; set; }
    public int Level { get; set; }
}

[MemoryPackable]
public partial class PlainEquipItem
{
    public int Id { get; set; }
    public DateTime RegTime { get; set; }
    public bool Seal { get; set; }
    public long Serial { get; set; }
    public int Level { get; set; }
    public int Exp { get; set; }
    public int Upgrade { get; set; }
    public int WStatus { get; set; }
    public int WValue { get; set; }
    public int Evolve { get; set; }
    public int RandomStatus1 { get; set; }
    public int RandomValue1 { get; set; }
    public int RandomStatus2 { get; set; }
    public int RandomValue2 { get; set; }
    /// <summary>
    /// The samples fill the two pairs above; this one and the next two go out as zeros.
    /// </summary>
    public int RandomStatus3 { get; set; }
    public int RandomValue3 { get; set; }
    public int RandomStatus4 { get; set; }
    public int RandomValue4 { get; set; }
    public int RandomStatus5 { get; set; }
    public int RandomValue5 { get; set; }
    public bool Lock { get; set; }
}
