/*
 * Tells the client, with one flag for each feature, which shops, dungeons, battle modes and
 * treasures are open; it arrives as Status in ContentsStatusResp. A fresh record already holds the
 * defaults, so the server only has to send what differs. Most flags start true; the four without
 * Initial start false and need an explicit true. When a flag is added, its start value decides how
 * the answer of a server that does not send it is read.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Which contents the server keeps open. What it leaves out stays as it starts here.</summary>
[Record]
public partial class ContentsStatus : Cell
{
    [Initial(true)] public partial bool ContentShopPvP { get; set; }
    [Initial(true)] public partial bool ContentShopHero { get; set; }
    [Initial(true)] public partial bool ContentShopGuild { get; set; }
    [Initial(true)] public partial bool ContentShopFriend { get; set; }
    [Initial(true)] public partial bool CashShopBluDia { get; set; }
    [Initial(true)] public partial bool CashShopEtcDia { get; set; }
    [Initial(true)] public partial bool CashShopCommon { get; set; }
    [Initial(true)] public partial bool CashShopPackage { get; set; }
    [Initial(true)] public partial bool Auction { get; set; }
    [Initial(true)] public partial bool DungeonAdvanture { get; set; }
    [Initial(true)] public partial bool DungeonBreakInTime { get; set; }
    [Initial(true)] public partial bool DungeonWeekly { get; set; }
    [Initial(true)] public partial bool DungeonMaze { get; set; }
    [Initial(true)] public partial bool DungeonRaid { get; set; }
    /// <summary>
    /// Starts closed, unlike CompetitionPvP and OccupyPvP below it: an answer that sends only
    /// Auction as false leaves this one false and those two true.
    /// </summary>
    public partial bool DeathMatch { get; set; }
    [Initial(true)] public partial bool CompetitionPvP { get; set; }
    [Initial(true)] public partial bool OccupyPvP { get; set; }
    /// <summary>
    /// The three guild modes start closed while ContentShopGuild starts open, so by default the
    /// guild shop is available although no guild mode is.
    /// </summary>
    public partial bool GuildBattle { get; set; }
    public partial bool GuildOccupy { get; set; }
    public partial bool GuildRaid { get; set; }
    [Initial(true)] public partial bool TreasureHero { get; set; }
    [Initial(true)] public partial bool TreasureSealHero { get; set; }
    [Initial(true)] public partial bool TreasureEquip { get; set; }
    [Initial(true)] public partial bool TreasureSealEquip { get; set; }
    [Initial(true)] public partial bool DungeonHero { get; set; }
    [Initial(true)] public partial bool CashShopEntry { get; set; }
    [Initial(true)] public partial bool CashShopRecommend { get; set; }
    [Initial(true)] public partial bool ContentsShopEvent { get; set; }
    [Initial(true)] public partial bool CostumeEntry { get; set; }
    [Initial(true)] public partial bool CostumeCommon { get; set; }
    [Initial(true)] public partial bool CostumePackage { get; set; }
    /// <summary>
    /// Being open is separate from the season, whose start and end travel beside this record in
    /// ContentsStatusResp.
    /// </summary>
    [Initial(true)] public partial bool GrandArena { get; set; }
    [Initial(true)] public partial bool ContentShopGrandArena { get; set; }
    [Initial(true)] public partial bool TreasureLegendHero { get; set; }
    [Initial(true)] public partial bool TreasureLegendEquip { get; set; }
    [Initial(true)] public partial bool TreasureUnlimitSelect { get; set; }
    [Initial(true)] public partial bool Cpq { get; set; }
    [Initial(true)] public partial bool WorldRaid { get; set; }
    [Initial(true)] public partial bool TreasureAccessories { get; set; }
    [Initial(true)] public partial bool TreasureSealAccessories { get; set; }
    [Initial(true)] public partial bool TreasureLegendAccessories { get; set; }
    [Initial(true)] public partial bool DungeonSubjugation { get; set; }
    [Initial(true)] public partial bool TreasureMythicHero { get; set; }
}
