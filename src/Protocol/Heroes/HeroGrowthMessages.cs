/*
 * Covers the ways in which a player's hero grows or is used up: upgrade, evolution, rank-up,
 * experience, combination, awakening, disassembly and unsealing. Requests name the hero by its
 * HeroId, not by its unit. Evolving and awakening return a whole Hero, while the other responses
 * carry changed values, rewards or just the id. The message numbers do not follow the order of the
 * classes, but each response is one above its request.
 */
using Halvex;

namespace Qel.Shared;

[Message(234)]
public partial class HeroUpgradeReq : Request
{
    public partial long HeroId { get; set; }
    public partial int UpgradeItemId { get; set; }
    public partial long MaterialHeroId { get; set; } // only for a limit transcend
}

[Message(235)]
public partial class HeroUpgradeResp : Response
{
    public partial long HeroId { get; set; }
    public partial int Upgrade { get; set; } // a limit transcend that failed leaves it as it was
    public partial short LimitBeyondBonus { get; set; }
}

[Message(236)]
public partial class HeroEvolveReq : Request
{
    public partial long HeroId { get; set; }
}

[Message(237)]
public partial class HeroEvolveResp : Response
{
    public partial long HeroId { get; set; }
    /// <summary>
    /// A complete Hero record, so the receiver can replace its copy instead of patching single
    /// fields.
    /// </summary>
    public partial Hero? NewHero { get; set; }
    public partial Item? SkinItem { get; set; }
}

[Message(274)]
public partial class HeroRankUpReq : Request
{
    public partial long HeroId { get; set; }
    public partial List<long>? Materials { get; set; }
}

[Message(275)]
public partial class HeroRankUpResp : Response
{
    public partial int Rank { get; set; }
    public partial Item? SkinItem { get; set; }
    /// <summary>
    /// Needed because a rank-up can fail and still be answered with this message, so Rank must not
    /// be taken as proof of a step up.
    /// </summary>
    public partial bool Successed { get; set; }
    /// <summary>
    /// Corresponds to Hero.EnchantBonus, which grows with each failure and is cleared by a success,
    /// so it has to be taken over in both cases.
    /// </summary>
    public partial short EnchantBonus { get; set; }
    public partial short CubeEnchantBonus { get; set; }
    public partial List<long>? Materials { get; set; }
}

[Message(284)]
public partial class HeroExpReq : Request
{
    public partial long HeroId { get; set; }
    public partial List<long>? Materials { get; set; }
}

[Message(285)]
public partial class HeroExpResp : Response
{
    public partial long HeroId { get; set; }
    /// <summary>
    /// Counted within the current evolve step as in HeroBrief, so it says how far a hero has grown
    /// only together with Evolve.
    /// </summary>
    public partial int Level { get; set; }
    public partial long Exp { get; set; }
    public partial List<long>? Materials { get; set; }
    public partial int UseGold { get; set; }
}

[Message(332)]
public partial class HeroCombineReq : Request
{
    public partial short CombineType { get; set; }
    /// <summary>
    /// Two fixed fields and no list, so one request combines no more than two heroes.
    /// </summary>
    public partial long HeroId1 { get; set; }
    public partial long HeroId2 { get; set; }
}

[Message(333)]
public partial class HeroCombineResp : Response
{
    public partial Rewards? Rewards { get; set; }
}

[Message(373)]
public partial class HeroAwakeReq : Request
{
    public partial long HeroId { get; set; }
    public partial long MaterialHeroId { get; set; } // only for a mythology awakening
}

[Message(374)]
public partial class HeroAwakeResp : Response
{
    public partial Hero? NewHero { get; set; }
    public partial EquipItem? PrivateEquip { get; set; }
}

[Message(278)]
public partial class HeroDisassemblyReq : Request
{
    public partial List<long>? HeroIdList { get; set; }
}

[Message(279)]
public partial class HeroDisassemblyResp : Response
{
    /// <summary>
    /// Breaks the yield down by hero, each entry pairing a HeroId with its items, whereas Rewards
    /// is one object for the whole request.
    /// </summary>
    public partial List<HeroDisassembleResult>? ResultList { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(322)]
public partial class HeroUnSealingReq : Request
{
    public partial long HeroId { get; set; }
}

[Message(323)]
public partial class HeroUnSealingResp : Response
{
    /// <summary>
    /// The changed Hero.Seal flag is not sent along, unlike in evolving, where the whole Hero comes
    /// back.
    /// </summary>
    public partial long HeroId { get; set; }
}

[Record]
public partial class HeroDisassembleResult : Cell
{
    public partial long HeroId { get; set; }
    public partial List<Reward>? Items { get; set; }
}
