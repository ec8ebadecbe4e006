/*
 * Answers where heroes stand, where they belong in the formation and how the rounds are laid out.
 * Neighbours are chosen by comparing present places with formation places, or through Nearest with
 * a filter for range or class. When no round is found, the lookups give null or the zero vector,
 * which a caller can't tell from a real centre at zero.
 */
using System.Numerics;
using Host;
using Qel.Shared;

public partial class BattlePositionManager
{
    /// <summary>
    /// Squared, to be compared with a squared distance without taking a root.
    /// </summary>
    public const float heroFormationSqrRadius_ = heroFormationRadius_ * heroFormationRadius_;

    /// <summary>Who strikes farther than this fights from a distance.</summary>
    public const float datumRanger_ = 2;

    public Vector3 GetHeroWinFormation(ZORBattleObject hero)
    {
        // The offset from the formation's centre is turned by 90 degrees and added to the place,
        // so a flat offset of length 2 moves it 2 sideways. Without a centre the place is returned
        // as it is.
        var place = GetHeroFormation(hero);
        return heroFormationCenter_ == null
            ? place
            : place + Vector3.Transform(place - heroFormationCenter_.Position, Angles.ToRotation(0, 90, 0));
    }

    /// <summary>Of the heroes of other classes, the one who stands most nearer to this one than their places are.</summary>
    public ZORBattleObject? GetInvasionFormationHero(ZORBattleObject hero)
    {
        var place = GetHeroFormation(hero);
        ZORBattleObject? found = null;
        // Starting at 0 leaves out those who stand as far off as they belong or farther, so the
        // result can be null.
        float most = 0;
        foreach (var other in Living)
        {
            if (other == hero || ClassOf(other) == ClassOf(hero)) continue;
            // Places 3 apart and heroes 2 apart give 9 - 4 = 5.
            float excess =
                Vector3.DistanceSquared(place, GetHeroFormation(other))
                - Vector3.DistanceSquared(hero.Transform.Position, other.Transform.Position);
            if (excess > most) (found, most) = (other, excess);
        }
        return found;
    }

    /// <summary>The one in the middle of those who fight at the hero's distance.</summary>
    public ZORBattleObject? GetTogetherFormationHero(ZORBattleObject hero) =>
        GetNearHero(IsRanged(hero), GetCenterPositionByHeroAttackRange(IsRanged(hero)));

    /// <summary>Halfway between where those heroes are and where they belong.</summary>
    public Vector3 GetCenterPositionByHeroAttackRange(bool ranged)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var hero in Living)
        {
            // Each hero adds two points, its position and its place, hence the 2: one at x 4 with
            // its place at x 8 gives 12 / 2 = 6.
            if (hero.IsMyMainHero && IsRanged(hero) == ranged)
                (sum, count) = (sum + hero.Transform.Position + GetHeroFormation(hero), count + 2);
        }
        // Without a match the sum is still zero and is returned undivided.
        return count == 0 ? sum : sum / count;
    }

    public ZORBattleObject? GetNearHero(bool ranged, Vector3 point) =>
        Nearest(point, ranged, static (hero, ranged) => IsRanged(hero) == ranged);

    /// <summary>Fighters and mages count as one class here.</summary>
    public ZORBattleObject? GetNearHero(BattleType type, Vector3 point) =>
        Nearest(
            point,
            type,
            static (hero, type) =>
                ClassOf(hero) == type
                || (ClassOf(hero), type) is (BattleType.Physical, BattleType.Magic) or (BattleType.Magic, BattleType.Physical)
        );

    /// <summary>
    /// The test is strict, so a range of exactly 2 isn't ranged.
    /// </summary>
    private static bool IsRanged(ZORBattleObject hero) => hero.AttackRange > datumRanger_;
    public BattleObjectPositionInfo? GetHeroSpawnPositionInfo(int index) => heroSpawnPositions_.ElementAtOrDefault(index);
    public BattleRoundPositionInfo? GetEndRoundInfo() => roundPositionInfos_.LastOrDefault();
    public Vector3 GetRoundCenter(int index) => CentreOf(RoundAt(index, "GetFieldCenterPoint"));
    public Vector3 GetCurrentRoundCenter() => CentreOf(RoundAt(Round, "GetCurrentFieldCenterPoint"));
    /// <summary>
    /// Gives the centre for index 0, whatever Round is.
    /// </summary>
    public Vector3 GetCurrentRoundMyHeroPositionInfo() => GetRoundCenter(0);

    public List<BattlePassagePoint>? GetPassagePointsToRound(int roundIndex)
    {
        // An index outside the list, even a negative one, leads to null and doesn't throw.
        var round = roundPositionInfos_.ElementAtOrDefault(roundIndex);
        return round == null ? null : round.BattlePassagePoints;
    }

    private static Vector3 CentreOf(BattleRoundPositionInfo? round) => round == null ? Vector3.Zero : round.CenterPosition.Position;

    public BattleRoundPositionInfo? GetCurrentRoundInfo() => GetRoundInfo(Round);

    /// <summary>Takes the formation of the current round.</summary>
    public void ResetFormation()
    {
        var round = GetCurrentRoundInfo();
        if (round == null) return;
        // The round needs at least one hero position, as the offsets come from the first. Zip
        // stops at the shorter side, so a node without an offset stays where it is.
        foreach (var (node, offset) in heroFormation_.Zip(OffsetsBy(round.HeroPositionInfos[0]))) node.LocalPosition = offset;
    }
}
