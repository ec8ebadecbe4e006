using Host;
using Qel.Shared;

namespace Qel.Objects;

/// <summary>One of the player's spirits: its record with its design rows.</summary>
public class Spirit(Shared.Spirit record)
{
    public UnitTable unitTable_ = UnitTable.GetData(record.Unit);
    public UnitSkinTable unitSkinTable_ = UnitSkinTable.GetData(UnitTable.GetData(record.Unit).Skin);

    public Shared.Spirit SharedSpirit => record;
    public long SpiritId => record.SpiritId;
    public int SpiritUnit => record.Unit;
    public int Evolve => record.Evolve;
    public int Level => record.Level;
    public int Rank => record.Rank;
    public bool Lock => record.Lock;
    public int Tier => unitTable_.Tier;
    public int Skin => unitSkinTable_.Index;

    public string GetName() => StringTable.GetData(eZorStringType.Level, unitTable_.Name);

    public string GetTitle() => StringTable.GetData(eZorStringType.Level, unitSkinTable_.Title);

    [Pending("the rules of spirits")]
    public float GetBattlePoint()
    {
        Pending.Note();
        return default;
    }
}
