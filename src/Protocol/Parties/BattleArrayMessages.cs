/*
 * Carries the battle array exchanges: reading the levels and the three choices, selecting an array
 * for a party preset, upgrading one skill, and choosing again. The number in each Message
 * attribute equals the constant of the same name in BattleArrayEventType and is written out by
 * hand, so the two have to change together.
 */
using Halvex;

namespace Qel.Shared;

[Message(2700)] public partial class BattleArrayInfoReq : Request;

[Message(2701)]
public partial class BattleArrayInfoResp : Response
{
    public partial List<int>? Levels { get; set; } // by skill position
    public partial byte Forward { get; set; }
    public partial byte Middle { get; set; }
    public partial byte Backward { get; set; }
}

/// <summary>Chooses the party preset of a kind of content.</summary>
[Message(2702)]
public partial class BattleArraySelectReq : Request
{
    public partial byte PartyType { get; set; }
    public partial byte PartyIndex { get; set; }
    /// <summary>
    /// An int rather than the enum of the same name, so the type itself doesn't keep the value
    /// between None and Max.
    /// </summary>
    public partial int BattleArrayType { get; set; }
}

[Message(2703)]
public partial class BattleArraySelectResp : Response
{
    public partial byte PartyType { get; set; }
    public partial byte PartyIndex { get; set; }
    public partial int BattleArrayType { get; set; }
}

[Message(2704)]
public partial class BattleArrayUpgradeReq : Request
{
    /// <summary>
    /// Position 1 is the first skill, while a list index starts at 0; mind that shift when matching
    /// it to Levels.
    /// </summary>
    public partial int Type { get; set; } // the skill's position, counted from 1
    public partial bool InCash { get; set; }
}

[Message(2705)]
public partial class BattleArrayUpgradeResp : Response
{
    public partial int Type { get; set; }
    public partial int Level { get; set; }
    public partial bool Overrun { get; set; } // paid in diamonds, not in gold
    /// <summary>
    /// In diamonds if Overrun is true and in gold if not, so the amount can't be read without that
    /// flag.
    /// </summary>
    public partial int Cost { get; set; }
}

[Message(2706)]
public partial class BattleArrayChooseReq : Request
{
    public partial byte Forward { get; set; }
    public partial byte Middle { get; set; }
    public partial byte Backward { get; set; }
}

[Message(2707)]
public partial class BattleArrayChooseResp : Response
{
    public partial byte Forward { get; set; }
    public partial byte Middle { get; set; }
    public partial byte Backward { get; set; }
}

public enum BattleArrayType
{
    None = 0,
    Formation_1 = 1,
    Formation_2 = 2,
    Formation_3 = 3,
    Formation_4 = 4,
    /// <summary>
    /// One past the last formation, so a real formation lies above None and below Max; adding a
    /// fifth means moving this.
    /// </summary>
    Max = 5,
}
