/*
 * Defines what a raid reward popup is given: content type, item and texts.
 */
using Host;
using Qel.Shared;

[Pending("raid rewards")]
public class uRaidRewardPopup : UIBase
{
    public class Param
    {
        public DungeonType dungeonType;
        public int itemTableIndex;
        public int titleStringIndex;
        public string titleString = "";
        public int descStringIndex;
    }
}
