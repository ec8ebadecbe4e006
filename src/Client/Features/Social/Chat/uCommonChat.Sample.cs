using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

public partial class uCommonChat : ISample
{
    void ISample.Fill()
    {
        void Say(long who, string name, string text, byte kind = MessageType.TextMessage) => Chat.instance.AddChatting((byte)ChannelType,
            new(
                (byte)ChannelType,
                new()
                {
                    FromUserId = who,
                    FromUserNick = name,
                    Text = text,
                    Title = "101",
                    MessageType = kind,
                    DateTime = TimeHelper.GetUtcNow(),
                }
            ),
            false);
        SceneObject.GetOrAddComponent<UserProfileManager>().SetUserProfile(new() { Id = 77, Level = 42, Image = 102 });
        Say(77, "Mossquill", "1", (byte)MailType.HeroSummon);
        Say(77, "Mossquill", "Has anybody got past the <b>third</b> floor of the maze? My healer keeps falling asleep there.");
        Say(Qel.Logics.User.MyId, "Galaxy", "Bring two!");
        RefreshChattingList();
    }
}
