using Qel.Shared;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;

// What the windows of items and equipment open with. Pieces of equipment are named by their serials.

public record ReforgeInfo(long HeroId, long Serial);
public record Equip_CombineResultInfo(long serial, CombineType combineType);
public record Equipment_LevelUpResultInfo(long heroId, long serial, int PrevUpgrade);
public record Equipment_ReforgeResultInfo(long heroId, long serial, int optionIndex, int optionLevel, Action? callback);
public record ItemSellInfo(ItemTypeInfo ItemInfo, int CurrentIndex, int LastIndex);
public record MailReceiveAllInfo(uMailBox_New.ePostType PostType, int SendCount, bool IsResult);

/// <summary>A mastery skill: its group, and its lane there from 1; 0 when none is chosen.</summary>
public record MasteryInfo(int GroupId, int Low);
