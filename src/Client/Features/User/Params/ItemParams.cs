using Qel.Shared;

// What the windows of items and equipment open with. Pieces of equipment are named by their serials.

public record Equip_CombineResultInfo(long serial, CombineType combineType);
public record Equipment_LevelUpResultInfo(long heroId, long serial, int PrevUpgrade);
public record Equipment_ReforgeResultInfo(long heroId, long serial, int optionIndex, int optionLevel, Action? callback);

public class ReforgeInfo
{
    /// <summary>Below 1 for a piece that nobody wears.</summary>
    public long HeroId { get; private set; }
    public long Serial { get; private set; }

    public void SetInfo(long heroId, long serial) => (HeroId, Serial) = (heroId, serial);
}

/// <summary>A mastery skill: its group, and its lane there from 1; 0 when none is chosen.</summary>
public class MasteryInfo
{
    public int GroupId { get; set; }
    public int Low { get; set; }

    public void SetInfo(int groupId, int low) => (GroupId, Low) = (groupId, low);
}
