using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Formation : PendingView
{
    /// <summary>Which parties are arranged, and where the player goes afterwards.</summary>
    public record FormationInfo(FormationInfo.PartyKind partyKind, eMainViewType prevViewType)
    {
        public enum PartyKind { Default, GuildWar_Defence, GuildWar_Attack }
    }

    public Formation(ViewSystem viewSystem) : base(viewSystem, eMainViewType.FormationView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
