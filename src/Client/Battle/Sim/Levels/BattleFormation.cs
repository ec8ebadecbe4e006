/*
 * Keeps a scene object at the weighted middle of the player's living heroes and turns formation
 * slots into places around it. The slots come from a party's front, middle and back counts and the
 * layout of the loaded level. Hero positions build on Transform.Position, so they follow the
 * centre set by the last late frame.
 */
using System.Numerics;
using BattleSystem.Component;
using BattleSystem.Tags.Actor;
using Host;
using Qel.Shared;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem.Util;

/// <summary>Stays in the middle of the player's living heroes, and says where each would stand around it.</summary>
public partial class BattleFormation : QelScenelet
{
    protected override void OnLateFrame() => Transform.Position = GetCenterPosition();

    public Vector3 GetCenterPosition()
    {
        var game = BattleGame.Instance;
        if (game == null) return Vector3.Zero;
        BattleActor? leader = null;
        foreach (var actor in game.BattleActorAgent.Actors.Values)
        {
            // The lowest BattleType leads; on a tie the first one found stays.
            if (IsLivingHero(actor, Team.Hero) && (leader == null || actor.BattleType < leader.BattleType)) leader = actor;
        }
        // With no living leader the centre stays where it was.
        if (leader == null) return Transform.Position;
        // Weights shrink as squared distances use up a budget of 25. If the leader at 0 is added
        // first, he gets weight 25 on top of his initial 1; a hero 3 away then gets 25 - 9 = 16,
        // and the centre moves to 48 / 42, about 1.14. The order of the actors therefore matters.
        var centre = new PartyCentre(leader.Transform.Position);
        foreach (var actor in game.BattleActorAgent.Actors.Values)
        {
            if (IsLivingHero(actor, Team.My)) centre.Add(actor.Transform.Position);
        }
        return centre.Point;
    }

    public Vector3 GetHeroOffset(int partyIndex, int index) => GetHeroOffset(Qel.Logics.User.MyId, partyIndex, index);

    public Vector3 GetHeroOffset(long userID, int partyIndex, int index) => Slots(userID, partyIndex)[index];

    /// <summary>
    /// The spirit's slot is the last one, whatever the number of heroes.
    /// </summary>
    public Vector3 GetSpiritOffset(long userID) => Slots(userID, 0)[^1];

    public Vector3 GetHeroPosition(int index, int partyIndex, Quaternion lookRotation) =>
        Transform.Position + Vector3.Transform(GetHeroOffset(partyIndex, index), lookRotation);

    /// <summary>The heroes of others stay where they are.</summary>
    public Vector3 GetHeroPosition(BattleHero battleHero, Quaternion lookRotation) => battleHero.BattleActor.IsTeam(Team.My)
        ? GetHeroPosition(battleHero.HeroPos, battleHero.BattleActor.Param.PartyIndex, lookRotation)
        : battleHero.Transform.Position;

    /// <summary>Who is turned like this faces the camera.</summary>
    public Quaternion GetWinRotation()
    {
        var cameras = CameraManager.instance;
        return Angles.ToRotation(
            0,
            (cameras == null || cameras.MainCamera == null ? 0 : cameras.MainCamera.Transform.WorldAngles.Y) + 180,
            0
        );
    }

    private static bool IsLivingHero(BattleActor actor, Team team) =>
        actor.Agent is BattleHero && actor.IsTeam(team) && !actor.Machine.Tag.IsOn(IDs.IsDead);

    /// <summary>
    /// Empty when no level or no position info is loaded, and then the indexers above throw.
    /// </summary>
    private static Vector3[] Slots(long userId, int partyIndex)
    {
        var battle = Qel.Logics.Battle.instance;
        return Formations.Slots(
            battle.GetFormationCount(userId, partyIndex, BattleArrayLine.Front),
            battle.GetFormationCount(userId, partyIndex, BattleArrayLine.Middle),
            battle.GetFormationCount(userId, partyIndex, BattleArrayLine.Back));
    }
}
