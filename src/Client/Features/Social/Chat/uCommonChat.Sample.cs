/*
 * Fills the current channel with an invented conversation to show the window with content. The
 * profiles go in first, then the lines, and one refresh at the end draws them all.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

public partial class uCommonChat : ISample
{
    void ISample.Fill()
    {
        // The current channel serves both as the list to add to and as the line's own channel.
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
        // Profiles must be there before the refresh, because ShowSender draws a face and a level
        // only for a known profile.
        var profiles = SceneObject.GetOrAddComponent<UserProfileManager>();
        profiles.SetUserProfile(new() { Id = 77, Level = 42, Image = 102 });
        profiles.SetUserProfile(new() { Id = 78, Level = 57, Image = 305 });
        profiles.SetUserProfile(new() { Id = 79, Level = 23, Image = 408 });
        // Its type sends this line to the summon strip instead of the list.
        Say(77, "Mossquill", "1", (byte)MailType.HeroSummon);
        // What players say stays in their own language.
        Say(78, "Amberfinch", "Good evening! The baker in the square says hello.");
        Say(77, "Mossquill", "Has anybody got past the third floor of the maze? My healer keeps falling asleep there.");
        // The player's own id puts the bubble on the right.
        Say(Qel.Logics.User.MyId, "Galaxy", "Bring two!");
        Say(79, "Rainsong", "And a spirit. Mine holds the lantern for the others.");
        Say(78, "Amberfinch", "The raid begins at eight. Two places are left.");
        Say(Qel.Logics.User.MyId, "Galaxy", "I'm in. See you at the gate.");
        RefreshChattingList();
    }
}
