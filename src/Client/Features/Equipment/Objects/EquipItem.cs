/*
 * Joins the record of a piece with its design rows, so that a screen can ask one object for both.
 * SetEquipItem clears the piece, copies the record, then finds the item row, from that the
 * equipment row and from that the options, and stops at the first row that is missing. Exp and
 * Upgrade give the preview numbers, RealExp and RealUpgrade those of the record. Pooled pieces go
 * through Pop and Push, while those made only for display are built outside the pool.
 */
using Qel.Shared;

namespace Qel.Objects;

/// <summary>
/// A piece of equipment with its design rows. Owned pieces come from a pool. <see cref="Exp"/> and <see cref="Upgrade"/> run ahead of the
/// confirmed values while the player chooses materials.
/// </summary>
public partial class EquipItem : IEquip
{
    public const int PoolSize = 64;

    private static readonly SimplePool<EquipItem> pool_ = new(PoolSize);

    public ItemTable? itemTable_;
    public EquipItemTable? equipItemTable_;
    /// <summary>
    /// The first row goes with RandomStatus1, the second with RandomStatus2 and so on, so the order
    /// that ItemRules.OptionsOf gives must be kept.
    /// </summary>
    private readonly List<EquipOptionTable> extraOptionTables_ = [];
    private long heroId_;
    private int dummyExp_, dummyUpgrade_;

    public int Id { get; set; }
    public long Serial { get; set; }
    public int Level { get; set; } = 1;
    public int RealExp { get; set; }
    public int RealUpgrade { get; set; }
    public int Evolve { get; set; }
    public int Transcend { get; set; }
    public int RandomStatus1 { get; set; }
    public int RandomStatus2 { get; set; }
    public int RandomStatus3 { get; set; }
    public int RandomStatus4 { get; set; }
    public int RandomStatus5 { get; set; }
    public bool Lock { get; set; }
    public bool Seal { get; set; }
    public DateTime RegTime { get; set; }

    /// <summary>Who wears it; 0 in the bag.</summary>
    public long HeroId => heroId_;

    public int Exp => dummyExp_;
    public int Upgrade => dummyUpgrade_;
    public ItemTable? ItemTable => itemTable_;
    public EquipItemTable? EquipItemTable => equipItemTable_;
    /// <summary>
    /// From here on a missing row reads as 0 or None, so a blank piece can be asked as well.
    /// </summary>
    public int ItemIndex => itemTable_?.Index ?? 0;
    public int ItemTier => equipItemTable_?.ItemTier ?? 0;
    public AttackType AttackType => equipItemTable_?.eAttackType ?? AttackType.None;
    public BattleType BattleType => equipItemTable_?.eBattleType ?? BattleType.None;
    public ItemSubType EquipSlotType => itemTable_?.eSubType ?? ItemSubType.None;

    public static EquipItem Pop()
    {
        var piece = pool_.GetObject();
        // Sets the starting values that construction alone does not give, such as Seal being true.
        piece.Reset();
        return piece;
    }

    /// <summary>
    /// The caller has to let go of the piece: it is blanked here, and a later Pop may hand the same
    /// object to another owner.
    /// </summary>
    public static void Push(EquipItem piece)
    {
        piece.Reset();
        pool_.ReturnObject(piece);
    }

    /// <summary>A piece that nobody owns, only to be shown; it belongs to no pool.</summary>
    public static EquipItem? GetDummyEquipItem(int itemIndex, int evolve) =>
        Unowned(
            new()
            {
                Id = itemIndex,
                Evolve = evolve,
                Seal = true,
            }
        );

    public static EquipItem? GetDummyEquipItem(ExchangeItem? entry) => entry is null ? null : Unowned(entry.ToEquipItem(entry.data));

    public void Reset()
    {
        (itemTable_, equipItemTable_) = (null, null);
        extraOptionTables_.Clear();
        heroId_ = Serial = Id = RealUpgrade = RealExp = Evolve = Transcend = 0;
        RandomStatus1 = RandomStatus2 = RandomStatus3 = RandomStatus4 = RandomStatus5 = 0;
        Level = 1;
        Lock = false;
        Seal = true;
        RegTime = default;
    }

    /// <summary>False for what is no equipment or has no rows.</summary>
    public bool SetEquipItem(Shared.EquipItem? record, long heroId)
    {
        // Cleared before the null test, so that a null record leaves a blank piece and not the
        // previous one.
        Reset();
        if (record is null) return false;
        Id = record.Id;
        Serial = record.Serial;
        Level = record.Level;
        Evolve = record.Evolve;
        Transcend = record.WValue;
        (RealExp, dummyExp_, RealUpgrade) = (record.Exp, record.Exp, record.Upgrade);
        (RandomStatus1, RandomStatus2, RandomStatus3) = (record.RandomStatus1, record.RandomStatus2, record.RandomStatus3);
        RandomStatus4 = record.RandomStatus4;
        RandomStatus5 = record.RandomStatus5;
        Lock = record.Lock;
        Seal = record.Seal;
        RegTime = record.RegTime;
        // The order counts, because SetEquipItemTable works from the itemTable_ that SetItemTable
        // has just set. On failure the copied values stay while heroId_ remains 0, so callers must
        // heed the result.
        if (!SetItemTable(Id) || !SetEquipItemTable()) return false;
        heroId_ = heroId;
        return true;
    }

    public bool SetItemTable(int itemIndex)
    {
        // A row of another item type counts as not found.
        itemTable_ = ItemTable.table_.FindData(itemIndex) is { eItemType: ItemType.Equipment } row ? row : null;
        return itemTable_ is not null;
    }

    public bool SetEquipItemTable()
    {
        equipItemTable_ = ItemRules.EquipRowOf(itemTable_);
        if (equipItemTable_ is null) return false;
        SetExtraStatus();
        ResetDummyInfo();
        return true;
    }

    public void SetExtraStatus()
    {
        if (equipItemTable_ is null) return;
        // Emptied first, or a second call would turn three options into six.
        extraOptionTables_.Clear();
        extraOptionTables_.AddRange(ItemRules.OptionsOf(equipItemTable_));
    }

    /// <summary>
    /// A record whose rows cannot be found gives null, not a half-filled piece.
    /// </summary>
    private static EquipItem? Unowned(Shared.EquipItem record) =>
        new EquipItem() is var piece && piece.SetEquipItem(record, 0) ? piece : null;
}
