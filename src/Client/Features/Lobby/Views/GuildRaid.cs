using System.Collections;
using Qel.Flags.Logic;
using Qel.Helpers;
using Qel.Scene;
using Qel.Shared;
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;
using Status = Qel.Logics.GuildRaid.GuildRaidStatus;

namespace Qel.View.Action;

public class GuildRaid : LobbyView
{
    public GuildRaid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GuildRaidView, eUIType.lobby_Raid)
    {
        renderType = ZoneType.CombatLobby;
        Bar = eInfoType.Gold | eInfoType.Dia | eInfoType.GuildCoin | eInfoType.GuildRaidTicket;
    }

    public override IEnumerator OnEnter(object? data)
    {
        yield return QelLogic.CoRequestLogicDatas(eDataType.Mastery);
        // Nobody is asked, and so nobody answers, for a player without a guild or while the raids are closed.
        if (Logics.Guild.instance.MyGuildRecord is null || !ContentHelper.IsOpenContents(TownContents.GuildRaid, true))
        {
            SceneManager.LeaveToTown();
            yield break;
        }
        bool known = false;
        Logics.GuildRaid.OnRequestGuildRaidStatus(() =>
        {
            if (Logics.GuildRaid.instance.eGuildRaidStatus == Status.GuildRaid_DeActive) known = true;
            else Logics.GuildRaid.OnRequestGuildRaidPartyList(() => known = true);
        });
        yield return WaitOrLeave("The state of the guild raid", () => known);
        if (!known) yield break;
        yield return OpenAndWait(DungeonType.Guild_Raid);
        Logics.GuildRaid.instance.InitGuildRaidBattle(static ready =>
        {
            if (!ready) QelDebug.LogError("The guild raid's battles can't be prepared.");
        });
    }

    public override void OnExit()
    {
        base.OnExit();
        UIManager.CloseMainUIAll(false);
    }
}
