/*
 * Levels up, reforges, transcends and combines pieces of equipment, using up other pieces as
 * material. The first three find the piece to keep through Target and change it in place; Combine
 * uses up two pieces and grants a new one. PieceFacts are taken before a change, so rules and
 * prices see the piece as it was. A failed check throws, and the handlers build their response
 * only at the end.
 */
using Qel.Consts;

namespace Server.Features;

/// <summary>Pieces grow by using up others. Nothing is left to luck but which piece a combine gives.</summary>
internal sealed class EquipGrowth : Feature
{
    private const EquipUpgradeType Upgrades = EquipUpgradeType.HeroEquip_Upgrade;

    protected override void Open()
    {
        On<EquipItemExpReq>(LevelUp);
        On<EquipItemReforgeReq>(Reforge);
        On<EquipItemTranscendenceReq>(Transcend);
        On<EquipItemCombineReq>(Combine);
    }

    private static EquipItemExpResp LevelUp(Player player, EquipItemExpReq request)
    {
        // piece is the saved object that gets changed; target holds its facts from before the
        // change.
        var (piece, target) = Target(player, request.HeroId, request.TargetSerial);
        Require(!target.IsCapped, ResultCode.MaxOver);
        var materials = player.GiveUp(request.MaterialItems, piece.Serial).ConvertAll(Facts);
        // One unsuitable material refuses the whole request.
        Require(materials.TrueForAll(material => EquipGrowthRules.Feeds(target, material)));
        int gold = materials.Sum(static material => EquipGrowthRules.LevelUpGold(material.Evolve));
        if (gold > 0) player.Pay(ItemCode.Gold, gold, Reason.ItemExp);

        // What exceeds the cap is lost: it would else count unseen after the next transcend.
        int most = EquipUpgradeRules.ExpBelow(Upgrades, ItemConst.GetEquipmentMaxUpgrade(target.Transcend), target.Tier, target.Evolve);
        // The sum is done in long so that many materials can't overflow, and the cap makes the
        // cast back to int fit. With a cap of 1000, 900 plus 300 gives 1000.
        piece.Exp = (int)Math.Min(most, piece.Exp + materials.Sum(static material => (long)material.Row.UpgradeEXP));
        // Must follow the line above, since the grades gained are worked out from the new Exp.
        piece.Upgrade += EquipUpgradeRules.GradesGained(Upgrades, piece.Upgrade, target.Tier, target.Evolve, target.Transcend, piece.Exp);
        return new() { HeroId = request.HeroId, TargetSerial = piece.Serial, MaterialItems = request.MaterialItems, Upgrade = piece.Upgrade, Exp = piece.Exp, Cost = gold };
    }

    private static EquipItemReforgeResp Reforge(Player player, EquipItemReforgeReq request)
    {
        var (piece, target) = Target(player, request.HeroId, request.TargetSerial);
        // The request counts options from 1, the rules from 0. The new level is one above the
        // present one.
        int option = request.OptionIndex - 1, level = target.OptionLevel(option) + 1;
        Require(EquipGrowthRules.OpenOptions(target).Contains(option), ResultCode.MaxOver);
        Require(EquipGrowthRules.Reforges(target, UseUp(player, request.MaterialItem, piece.Serial)));
        int gold = Pay(player, EquipGrowthRules.ReforgeRow(target), Reason.ItemReforge);
        // Each option has a field of its own. The default branch takes whatever else OpenOptions
        // let through, so a sixth option would need its own case here.
        switch (option)
        {
            case 0: piece.RandomStatus1 = level; break;
            case 1: piece.RandomStatus2 = level; break;
            case 2: piece.RandomStatus3 = level; break;
            case 3: piece.RandomStatus4 = level; break;
            default: piece.RandomStatus5 = level; break;
        }
        return new()
        {
            HeroId = request.HeroId, TargetSerial = piece.Serial, MaterialItem = request.MaterialItem, OptionIndex = request.OptionIndex, Level = (sbyte)level, Cost = gold,
        };
    }

    private static EquipItemTranscendenceResp Transcend(Player player, EquipItemTranscendenceReq request)
    {
        var (piece, target) = Target(player, request.HeroId, request.TargetSerial);
        var material = UseUp(player, request.MaterialItem, piece.Serial);
        // The target must be able to transcend, the material must suit it, and the material must
        // also be ripe by itself.
        Require(EquipGrowthRules.CanTranscend(target) && EquipGrowthRules.Transcends(target, material) && EquipGrowthRules.IsRipeTranscendMaterial(material));
        int gold = Pay(player, EquipGrowthRules.TranscendRow(target), Reason.EquipItemTranscendence);
        // WValue holds the transcendence. It is raised before it is read, so the response carries
        // the new value, while the price came from the old one.
        return new() { HeroId = request.HeroId, TargetSerial = piece.Serial, MaterialItem = request.MaterialItem, Transcendence = ++piece.WValue, Cost = gold };
    }

    private EquipItemCombineResp Combine(Player player, EquipItemCombineReq request)
    {
        // A cast accepts any number, so the type is only settled by the comparison with TypeFor
        // below.
        var type = (CombineType)request.CombineType;
        var mode = EquipCombineRules.ModeOf(type);
        // Neither piece survives a combine, so no serial to keep is passed on.
        var (target, material) = (UseUp(player, request.EquipItemId1), UseUp(player, request.EquipItemId2));
        // The first piece is tested as a target with no partner yet, hence the null; the second is
        // then tested against the first.
        Require(type == EquipCombineRules.TypeFor(mode, target)
            && EquipCombineRules.IsCandidate(mode, null, target) && EquipCombineRules.CheckTarget(mode, target) == CombineRefusal.None
            && EquipCombineRules.IsCandidate(mode, target, material) && EquipCombineRules.CheckMaterial(mode, target, material) == CombineRefusal.None);
        var recipe = EquipCombineRules.Recipe(type, target) ?? throw Refuse(ResultCode.NotFoundKey);
        int reason = type switch
        {
            CombineType.EquipEvolve => Reason.EquipItemCombineEvolve,
            CombineType.EquipStar => Reason.EquipItemCombineStar,
            CombineType.EquipReforgeEvolve => Reason.EquipReforgeCombineEvolve,
            CombineType.EquipReforgeStar => Reason.EquipReforgeCombineStar,
            _ => Reason.MEquipUpgrade,
        };
        Pay(player, EquipCombineRules.CostRow(type, target.Evolve), reason);
        // Chance picks only which piece comes out. Its stars are set afterwards from the mode and
        // the target's stars, overriding what the drawn prize carried.
        var prize = Chance.Draw(recipe.Reward1, 1)[0] with { Evolve = EquipCombineRules.StarsOfResult(mode, target.Evolve) };
        return new() { Rewards = player.Grant([prize], reason) };
    }

    /// <summary>On that hero, or in the bag if none is named.</summary>
    private static (EquipItem, PieceFacts) Target(Player player, long heroId, long serial)
    {
        // An unknown hero and an unknown serial end in the same refusal. Gears may hold empty
        // slots, so each gear is checked for null.
        var piece = (heroId < 1 ? player.Equipment : player.Hero(heroId)?.Gears)?.Find(gear => gear?.Serial == serial) ?? throw Refuse(ResultCode.ErrEquipData);
        Require(!piece.Seal, ResultCode.ErrSealed);
        // Only kinds that fit an equipment slot can be grown.
        Require(ItemRules.IsSlot(Facts(piece).Kind), ResultCode.ErrEquipData);
        return (piece, Facts(piece));
    }

    /// <summary>
    /// The facts are read from the piece that GiveUp hands back, so they are still available once
    /// it is used up.
    /// </summary>
    private static PieceFacts UseUp(Player player, long serial, long target = 0) => Facts(player.GiveUp([serial], target)[0]);

    private static PieceFacts Facts(EquipItem piece) => PieceFacts.Of(piece) ?? throw Refuse(ResultCode.ErrEquipData);

    /// <summary>Tells how much of it was gold.</summary>
    private static int Pay(Player player, UnitGrowthTable? row, int reason) =>
        player.Pay(Costs.Of(row ?? throw Refuse(ResultCode.NotFoundKey)), reason).Find(static paid => paid.Id == ItemCode.Gold)?.Count ?? 0;
}
