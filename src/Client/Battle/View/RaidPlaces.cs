using System.Numerics;
using BattleSystem;
using Host;
using GameTag = BattleSystem.Tags.Game.IDs;

/// <summary>
/// In raids all parties stand in the same places. Here each further one gets a side of the boss of its own, away from the player's party,
/// and everybody in it a place. <see cref="ElbowRoom"/> draws them there.
/// </summary>
internal sealed class RaidPlaces
{
    // As seen from the boss while the player's party is on his right: to the right, and towards the eye. They stand in an arc behind him,
    // each with some air, and leave the ground before him and at his sides to the player's party. Of several parties three each are seen:
    // all of them would be a crowd without faces.
    private static readonly Vector2[] alone = [new(-2.6f, -5.2f), new(2.6f, -6.7f), new(-4.1f, -6.2f), new(4.2f, -7.6f), new(5.8f, -6.9f)],
        behind = [new(2.6f, -6.4f), new(5, -7), new(7.4f, -6.6f)],
        before = [new(-4, -8.5f), new(-5.6f, -7.5f), new(-6, -4.2f)];

    // In degrees a second, when the player's party has gone to the boss's other side.
    private const float Pace = 60;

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

    public Guest? Find(BattleActor actor) => guests.GetValueOrDefault(actor);

    /// <summary>Where a guest's point is drawn: at his body as wide as it is, and closer together on the way to the boss.</summary>
    public Vector3 Around(Vector3 point, Guest guest)
    {
        var way = (point - boss) with { Y = 0 };
        float far = way.Length(), drawn = guest.Drawn * (1 - guest.Dashes);
        float share = far <= guest.Far ? drawn / guest.Far : 1 + (drawn - guest.Far) / far;
        return (boss + Vector3.Transform(way, guest.Turn) * share) with { Y = point.Y };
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
        var places = parties.Count == 1 ? alone : guest.Party % 2 == 0 ? behind : before;
        guest.IsSeen = guest.Place < places.Length;
        var place = places[guest.Place % places.Length];
        float missing = MathF.IEEERemainder(MathF.Atan2(place.X, place.Y) / Angles.Degree * side - guest.Angle, 360);
        guest.Angle += Math.Clamp(missing, -most, most);
        var way = actor.Transform.Position - boss;
        guest.Turn = Angles.ToRotation(0, guest.Angle - MathF.Atan2(way.X, way.Z) / Angles.Degree, 0);
        (guest.Far, guest.Drawn) = (MathF.Max((way with { Y = 0 }).Length(), 1), place.Length());
    }

    internal sealed class Guest(int party, int place)
    {
        public int Party => party;

        /// <summary>In the party, which has up to five.</summary>
        public int Place => place;

        public bool IsSeen { get; set; } = true;

        /// <summary>Which share of his way to the boss he has run to strike him.</summary>
        public float Dashes { get; set; }

        /// <summary>Where he is drawn, as seen from the boss.</summary>
        public float Angle;

        /// <summary>From his true place to there.</summary>
        public Quaternion Turn;

        /// <summary>From the boss to his true place, and to where he is drawn.</summary>
        public float Far = 1, Drawn = 1;
    }
}
