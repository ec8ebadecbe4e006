using BattleSystem;
using Host;
using GameTag = BattleSystem.Tags.Game.IDs;

// In raids one sees that the other parties fight too: one after the other strikes, by hand in a dash to the boss and back, else with what
// flies at him.
public partial class ElbowRoom
{
    private const float BetweenStrikes = 0.18f, StrikeTime = 0.7f, DashShare = 0.5f;

    // Of a blow: whoever shoots is seen to let go at once.
    private const float LetsGo = 0.34f, Golden = 0.618f;
    private const string Blow = "attack1";

    private float struckLast;
    private int strikesOfGuests;

    private static float StrikeShare(Fighter guest) => ((float)Clock.Time - guest.StrikesSince) / StrikeTime;

    private static float DashOf(Fighter guest) =>
        guest.Leaps && StrikeShare(guest) is > 0 and < 1 and var share ? DashShare * MathF.Sin(share * MathF.PI) : 0;

    private void LetOthersStrike(BattleGame game)
    {
        if (!places.HasGuests) return;
        ZORBattleObject? boss = null;
        int count = 0;
        foreach (var (unit, fighter) in known)
        {
            if (unit == null || unit.ModelData == null) continue;
            if (fighter is { Holds: true, DeadFor: 0 }) boss = unit;
            if (fighter.Guest is not { IsSeen: true } || fighter.Cheers) continue;
            count++;
            if (StrikeShare(fighter) is not (> 0 and < 2 and var share)) continue;
            bool strikes = share < 1 && fighter.DeadFor == 0;
            float phase = fighter.Leaps ? share : LetsGo + share * (1 - LetsGo);
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.Gesture = strikes ? (Blow, phase, 1) : default;
        }
        if (boss == null || count == 0 || Clock.Time < struckLast + BetweenStrikes || !game.Machine.Tag.IsOn(GameTag.Battle)) return;
        struckLast = (float)Clock.Time;
        // Not always the next one, so that both sides take part.
        int turn = (int)(++strikesOfGuests * Golden % 1 * count);
        foreach (var (unit, fighter) in known)
        {
            if (unit == null || unit.ModelData == null || fighter.Guest is not { IsSeen: true } || fighter.Cheers || turn-- > 0) continue;
            if (fighter.DeadFor > 0 || !fighters.Contains(fighter)) return;
            fighter.StrikesSince = struckLast;
            boss.ShowVolley(unit, byHand: fighter.Leaps);
            return;
        }
    }
}
