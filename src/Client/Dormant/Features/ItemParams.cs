using Qel.Shared;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;

// What the windows of items and equipment open with. Pieces of equipment are named by their serials.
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
