using Host;

[Pending("the guild screen")]
public class uGuild : UIBase
{
    public enum GuildContentsType : byte { Nomember, Main, Create, Join, MemberList, EditEmblem, Management, Max }

    public static void ShowContents(GuildContentsType contents)
    {
        var param = Param.Pop();
        param.Set((byte)contents, null);
        QelNotify.Lobby.GuildEvent.OnShowMainUI(param);
    }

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
