using System.Numerics;
using BattleSystem;
using Host;
using GameTag = BattleSystem.Tags.Game.IDs;

/// <summary>
/// In raids all parties stand in the same places. Here each further one gets an arc of its own around the boss, away from the player's
/// party, and everybody in it a place of his own. <see cref="ElbowRoom"/> draws them there.
/// </summary>
internal sealed class RaidArcs
{
    // In degrees from the player's party: on the boss's other side, and before him. Then those between two neighbours.
    private const float Opposite = 164, Before = -114, Apart = 17;

    // In degrees a second, when the player's party has gone to the boss's other side.
    private const float Pace = 60;

    // From here on guests are drawn nearer to the boss, or the heroes' panels would hide them.
    private const float Inner = 2.6f, Drawn = 0.2f;

    private readonly List<(long User, int Party)> parties = [];
    private readonly Dictionary<BattleActor, Guest> guests = [];
    private Vector3 boss;
    private int side;

    public bool HasGuests => guests.Count > 0;

    public void Clear()
    {
        parties.Clear();
        guests.Clear();
        (boss, side) = (default, 0);
    }

    public void Arrange(BattleGame game)
    {
        var own = Vector3.Zero;
        foreach (var actor in game.BattleActorAgent.Actors.Values)
        {
            if (actor.Agent is not { } unit || unit == null) continue;
            if (unit is BattleMonster { IsBoss: true }) boss = unit.Transform.Position;
            else if (unit is BattleHero && !actor.IsGuest && !unit.IsDead) own += unit.Transform.Position - boss;
        }
        if (boss == Vector3.Zero || own == Vector3.Zero) return;
        // While his party stands right before the boss or behind him, nobody changes places.
        if (side == 0 || MathF.Abs(own.X) > own.Length() / 3) side = own.X < 0 ? -1 : 1;
        float most = game.Machine.Tag.IsOn(GameTag.Battle) ? Pace * QelTime.DeltaTime : 360;
        foreach (var actor in game.BattleActorAgent.Actors.Values)
            if (actor.IsGuest) Place(actor, most);
    }

    public Quaternion TurnOf(BattleActor actor) => guests.TryGetValue(actor, out var guest) ? guest.Turn : Quaternion.Identity;

    /// <summary>Where a guest's point is drawn.</summary>
    public Vector3 Around(Vector3 point, Quaternion turn)
    {
        var way = (point - boss) with { Y = 0 };
        float far = way.Length();
        float share = far <= Inner ? 1 : (Inner + (far - Inner) * Drawn) / far;
        return (boss + Vector3.Transform(way, turn) * share) with { Y = point.Y };
    }

    private void Place(BattleActor actor, float most)
    {
        if (!guests.TryGetValue(actor, out var guest))
        {
            var key = (actor.Param.UserID, actor.Param.PartyIndex);
            if (!parties.Contains(key)) parties.Add(key);
            int party = parties.IndexOf(key);
            guests[actor] = guest = new(party, guests.Values.Count(other => other.Party == party));
        }
        float middle = 90 + (guest.Party % 2 == 0 ? Opposite : Before);
        float missing = MathF.IEEERemainder((middle + (guest.Place - 2) * Apart) * side - guest.Angle, 360);
        guest.Angle += Math.Clamp(missing, -most, most);
        var way = actor.Transform.Position - boss;
        guest.Turn = Angles.ToRotation(0, guest.Angle - MathF.Atan2(way.X, way.Z) / Angles.Degree, 0);
    }

    private sealed class Guest(int party, int place)
    {
        public int Party => party;

        /// <summary>In the party, which has up to five.</summary>
        public int Place => place;

        /// <summary>Where he is drawn, as seen from the boss.</summary>
        public float Angle;

        /// <summary>From his true place to there.</summary>
        public Quaternion Turn;
    }
}
