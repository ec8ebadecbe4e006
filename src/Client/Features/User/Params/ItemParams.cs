using Qel.Shared;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;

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

public class ItemSellInfo
{
    public ItemTypeInfo ItemInfo { get; private set; }
    public int CurrentIndex { get; private set; }
    public int LastIndex { get; private set; }

    public void SetInfo(ItemTypeInfo itemInfo, int currentIndex, int lastIndex) =>
        (ItemInfo, CurrentIndex, LastIndex) = (itemInfo, currentIndex, lastIndex);
}

public class MailReceiveAllInfo
{
    public uMailBox_New.ePostType PostType { get; private set; }
    public int SendCount { get; private set; }
    public bool IsResult { get; private set; }

    public void SetInfo(uMailBox_New.ePostType postType, int sendCount, bool isResult) =>
        (PostType, SendCount, IsResult) = (postType, sendCount, isResult);
}

/// <summary>A mastery skill: its group, and its lane there from 1; 0 when none is chosen.</summary>
public class MasteryInfo
{
    public int GroupId { get; set; }
    public int Low { get; set; }

    public void SetInfo(int groupId, int low) => (GroupId, Low) = (groupId, low);
}
