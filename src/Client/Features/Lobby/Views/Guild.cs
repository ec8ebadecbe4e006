using System.Collections;
using Qel.Logics;

namespace Qel.View.Action;

public class Guild : LobbyView
{
    public Guild(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GuildView, eUIType.lobby_Guild) => HasBackground = true;

    public override IEnumerator OnEnter(object? data)
    {
        yield return null;
        yield return OpenAndWait();
        bool isMember = Logics.Guild.instance.MyGuildRecord is not null;
        if (isMember)
        {
            bool refreshed = false;
            Logics.GuildWar.RefreshInitialize(_ => refreshed = true);
            yield return WaitOrLeave("The state of the guild war", () => refreshed);
        }
        uGuild.ShowContents(isMember ? uGuild.GuildContentsType.Main : uGuild.GuildContentsType.Nomember);
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterGuild");
        PlayLog.Event("EnterGuild");
        return base.OnEntered(data);
    }
}
