using System.Collections;
using Host.Desktop;
using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Social : JourneyFeature
{
    /// <summary>"mail TYPE ITEM COUNT".</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["mail"] = static (player, n) => player.SendMail((MailType)n[0], new Prize(n[1], n[2])),
    };

    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("hears", words => Hear(game, words[0], words[1].Trim('"')));
        script.Add("face", words => PressFace(script, words[0]));
    }

    /// <summary>"face NAME": presses the portrait beside that player's last line in the chat.</summary>
    private static IEnumerable PressFace(InputScript script, string name)
    {
        int line = Enumerable.Range(1, ScreenElements.Find("uCommonChatSlot").Count).Last(place => ScreenElements.Find($"uCommonChatSlot[{place}]/otherNickName_/\"{name}\"").Count > 0);
        yield return script.Do($"press uCommonChatSlot[{line}]/OnUserInfo");
    }

    /// <summary>"hears NAME TEXT": a sample player, or somebody without an account, says something in the player's room.</summary>
    private static IEnumerable Hear(Installation game, string name, string text)
    {
        game.Change(player => player.Push(new ChattingNoti
        {
            ChannelType = ChannelType.GeneralChattingRoom,
            ChatMessage = new() { FromUserId = player.Realm.Players.Named(name)?.Id ?? int.MaxValue, FromUserNick = name, MessageType = MessageType.TextMessage, Text = text, DateTime = player.Realm.Now },
        }));
        yield break;
    }
}
