using Halvex;
using Qel.Shared;

namespace Server.Features;

/// <summary>A feature whose requests come from members of a guild, and find the war as the clock says.</summary>
internal abstract class WarFeature : Feature
{
    protected WarCycle Cycle => new(Realm);
    protected WarPhase Phase => Cycle.Phase;

    protected void OnWar<T>(Func<Player, Army, T, Event> answer) where T : Event => On<T>((player, request) =>
    {
        Cycle.CatchUp();
        return answer(player, Army.Of(player), request);
    });

    protected void OnWar<T, TAnswer>(Action<Player, Army, T> act) where T : Event where TAnswer : Event, new() => OnWar<T>((player, army, request) =>
    {
        act(player, army, request);
        return new TAnswer();
    });

    /// <param name="status">A <see cref="GuildWarStatusType"/>.</param>
    protected void RequirePhase(short status) => Require(Phase.Status == status, status switch
    {
        GuildWarStatusType.MemberPairing => ResultCode.GuildWarMemberPairingOff,
        GuildWarStatusType.LeaderPairing => ResultCode.GuildWarLeaderPairingOff,
        _ => ResultCode.GuildWarBattleOff,
    });
}
