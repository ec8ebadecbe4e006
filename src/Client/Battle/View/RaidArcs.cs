using System.Numerics;
using BattleSystem;
using Host;
using GameTag = BattleSystem.Tags.Game.IDs;

/// <summary>
/// In raids all parties stand in the same places. Here each further one gets an arc of its own around the boss, which it keeps while the
/// player's party walks a little. <see cref="ElbowRoom"/> draws them there.
/// </summary>
internal sealed class RaidArcs
{
    // In degrees, and degrees a second.
    private const float Apart = 76, Slack = 15, Pace = 20, FirstPace = 160;

    // From here on guests are drawn nearer to the boss, or the heroes' panels would hide them.
    private const float Inner = 2.4f, Drawn = 0.6f;

    private readonly List<Guests> parties = [];
    private Vector3 boss;

    public bool HasGuests => parties.Count > 0;

    public void Clear() => parties.Clear();

    public void Arrange(BattleGame game)
    {
        var own = Vector3.Zero;
        foreach (var party in parties) party.Way = Vector3.Zero;
        foreach (var actor in game.BattleActorAgent.Actors.Values)
            if (actor.Agent is BattleMonster { IsBoss: true } monster && monster != null) boss = monster.Transform.Position;
        foreach (var actor in game.BattleActorAgent.Actors.Values)
        {
            if (actor.Agent is not BattleHero unit || unit == null || unit.IsDead) continue;
            var way = unit.Transform.Position - boss;
            if (actor.IsOfOtherParty) PartyOf(actor).Way += way;
            else own += way;
        }
        if (own == Vector3.Zero || !game.Machine.Tag.IsOn(GameTag.Battle)) return;
        int side = 0;
        for (int i = 0; i < parties.Count; i++)
        {
            var party = parties[i];
            if (party.Way == Vector3.Zero) continue;
            // The first stays on the side where it is, the next takes the other.
            if (party.Side == 0) party.Side = side != 0 ? -side : Between(AngleOf(own), AngleOf(party.Way)) > 0 ? 1 : -1;
            side = party.Side;
            party.GoTo(AngleOf(own) + Apart * (i / 2 + 1) * side);
        }
    }

    public Quaternion TurnOf(BattleActor guest) => Angles.ToRotation(0, PartyOf(guest).Turn, 0);

    /// <summary>Where a guest's point is drawn.</summary>
    public Vector3 Around(Vector3 point, Quaternion turn)
    {
        var way = (point - boss) with { Y = 0 };
        float far = way.Length();
        float share = far <= Inner ? 1 : (Inner + (far - Inner) * Drawn) / far;
        return (boss + Vector3.Transform(way, turn) * share) with { Y = point.Y };
    }

    private static float AngleOf(Vector3 way) => MathF.Atan2(way.X, way.Z) / Angles.Degree;

    private static float Between(float from, float to) => MathF.IEEERemainder(to - from, 360);

    private Guests PartyOf(BattleActor actor)
    {
        var key = (actor.Param.UserID, actor.Param.PartyIndex);
        foreach (var party in parties)
            if (party.Key == key) return party;
        var added = new Guests(key);
        parties.Add(added);
        return added;
    }

    private sealed class Guests((long User, int Party) key)
    {
        private bool isPlaced;

        public (long User, int Party) Key => key;

        /// <summary>From the boss to all of them together.</summary>
        public Vector3 Way;

        /// <summary>Seen from the player's party; 0 until they have one.</summary>
        public int Side;

        public float Turn { get; private set; }

        /// <summary>Unless they are nearly there.</summary>
        public void GoTo(float angle)
        {
            float missing = Between(AngleOf(Way) + Turn, angle), most = (isPlaced ? Pace : FirstPace) * QelTime.DeltaTime;
            if (MathF.Abs(missing) > Slack) Turn += Math.Clamp(missing, -most, most);
            else isPlaced = true;
        }
    }
}
