using Qel.Shared;

namespace Qel.Objects;

/// <summary>Nine places for heroes in three lines, a spirit and a mastery preset.</summary>
public class Party : QelDataPool<Party>
{
    public const int SlotCount = 9;

    public List<long> heroes_ = EmptyParty;

    public static List<long> EmptyParty => [.. Enumerable.Repeat(0L, SlotCount)];

    public bool IsModified { get; private set; }
    public long Spirit { get; set; }
    public int MasteryPreset { get; set; }

    public bool IsEmpty => !heroes_.Exists(static id => id > 0);

    /// <summary>The heroes without the empty places.</summary>
    public List<long> HeroList() => heroes_.FindAll(static id => id != 0);

    /// <summary>Every place; 0 is an empty one.</summary>
    public List<long> HeroPartyList() => [.. heroes_];

    public void SetModifiedFalse() => IsModified = false;

    public void Set(List<long> heroes)
    {
        heroes_ = [.. heroes];
        while (heroes_.Count < SlotCount) heroes_.Add(0);
    }

    public void Set(HeroParty party)
    {
        Set(party.Heroes ?? []);
        Spirit = party.SpiritId;
        MasteryPreset = party.Mastery;
    }

    protected override void OnReset()
    {
        heroes_ = EmptyParty;
        Spirit = 0;
        MasteryPreset = 0;
    }
}
