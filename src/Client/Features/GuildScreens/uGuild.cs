using Host;

[Pending("the guild screen")]
public class uGuild : UIBase
{
    public enum GuildContentsType : byte { Nomember, Main, Create, Join, MemberList, EditEmblem, Management, Max }

    public class Param : QelDataPool<Param>
    {
        public byte guildContentsType;
        public Action? callBack;

        public void Set(byte type, Action? callBack)
        {
            guildContentsType = type;
            this.callBack = callBack;
        }

        protected override void OnReset()
        {
            guildContentsType = 0;
            callBack = null;
        }
    }
}
