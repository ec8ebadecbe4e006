using Host;
using Qel.Shared;

namespace Qel.Objects;

/// <summary>A piece of equipment with its design rows.</summary>
public class EquipItem : IEquip
{
    public ItemTable? itemTable_;
    public EquipItemTable? equipItemTable_;
    public int dummyUpgrade_;

    public long Serial { get; set; }
    public long HeroId { get; set; }
    public int Level { get; set; }
    public int Evolve { get; set; }
    public int Transcend { get; set; }
    public int Upgrade { get; set; }
    public bool Seal { get; set; }
    public bool Lock { get; set; }
    public DateTime RegTime { get; set; }

    [Pending("the pool of gears")]
    public static EquipItem Pop() => new();

    [Pending("the pool of gears")]
    public static void Push(EquipItem gear) => Pending.Note();

    [Pending("the rules of gears")]
    public bool SetEquipItem(Shared.EquipItem record, long heroId)
    {
        Pending.Note();
        return false;
    }

    public ItemTable? ItemTable => itemTable_;
    public int ItemIndex => itemTable_?.Index ?? 0;
    int IEquip.Id => ItemIndex;

    public int RandomStatus1 { get; set; }
    public int RandomStatus2 { get; set; }
    public int RandomStatus3 { get; set; }
    public int RandomStatus4 { get; set; }
    public int RandomStatus5 { get; set; }

    [Pending("the rules of gears")]
    public int ItemTier
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the rules of gears")]
    public ItemSubType EquipSlotType
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the rules of gears")]
    public BattleType BattleType
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the rules of gears")]
    public AttackType AttackType
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the rules of gears")]
    public StatusType GetBaseStatusType()
    {
        Pending.Note();
        return default;
    }

    [Pending("the rules of gears")]
    public float GetBaseStatusValue()
    {
        Pending.Note();
        return default;
    }

    [Pending("the rules of gears")]
    public int GetExtraStatusCount()
    {
        Pending.Note();
        return default;
    }

    [Pending("the rules of gears")]
    public StatusType GetExtraStatusType(int option)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rules of gears")]
    public float GetExtraStatusValue(int option)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rules of gears")]
    public int GetExtraStatusLevel(int option)
    {
        Pending.Note();
        return 1;
    }

    [Pending("the rules of gears")]
    public EquipOptionTable? GetOptionTable(int option)
    {
        Pending.Note();
        return null;
    }
}
