namespace Qel.Shared;

public static partial class SharedExtensions
{
    const int OccupationAreas = GameConsts.MaxOccupationAreas;
    const int UnrankedRank = 3;

    /// <summary>Everybody's rank in one area, in the order of the members. Whoever has no points there is third.</summary>
    public static int[] GetAreaRanks(this OccupationGroup group, int areaIndex)
    {
        var members = group.Members ?? [];
        var sorted = members.Order(new OccupationAreaComparer(areaIndex)).ToList();
        return members
            .Select(member => member.Scores![areaIndex] == 0 ? UnrankedRank : sorted.FindIndex(other => other.UserId == member.UserId) + 1)
            .ToArray();
    }

    /// <summary>Everybody's rank over all areas, in the order of the members. Whoever has no points at all is third.</summary>
    public static int[] GetRanks(this OccupationGroup group)
    {
        var members = group.Members ?? [];
        var areaRanks = Enumerable.Range(0, OccupationAreas).Select(group.GetAreaRanks).ToList();
        var sorted = members.Select((member, index) =>
        {
            var scores = member.Scores!.Take(OccupationAreas).ToList();
            return new OccupationMember
            {
                UserId = member.UserId,
                NumAreas = areaRanks.Count(ranks => ranks[index] == 1),
                TotalScore = scores.Sum(),
                MaxScore = Math.Max(scores.Max(), 0),
                MinScore = scores.Min(),
            };
        }).Order(new OccupationMemberComparer()).ToList();
        return members
            .Select(member => member.Scores!.Take(OccupationAreas).All(score => score <= 0) ? UnrankedRank : sorted.FindIndex(other => other.UserId == member.UserId) + 1)
            .ToArray();
    }

    /// <summary>A member's results over all areas.</summary>
    public sealed class OccupationMember
    {
        public long UserId { get; init; }
        public int NumAreas { get; init; } // in which the member is first
        public int TotalScore { get; init; }
        public int MaxScore { get; init; }
        public int MinScore { get; init; }
    }

    /// <summary>More points first, then who had them earlier.</summary>
    public sealed class OccupationAreaComparer : IComparer<OccupationGroupMember>
    {
        readonly int areaIndex;

        public OccupationAreaComparer(int areaIndex)
        {
            ArgumentOutOfRangeException.ThrowIfNegative(areaIndex);
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(areaIndex, OccupationAreas);
            this.areaIndex = areaIndex;
        }

        public int Compare(OccupationGroupMember? a, OccupationGroupMember? b)
        {
            int scoreA = a!.Scores![areaIndex], scoreB = b!.Scores![areaIndex];
            if (scoreA == 0 && scoreB == 0)
                return 0;
            return scoreA != scoreB ? scoreB.CompareTo(scoreA) : a.Times![areaIndex].CompareTo(b.Times![areaIndex]);
        }
    }

    /// <summary>More areas first, then more points in all, in the best and in the worst area.</summary>
    public sealed class OccupationMemberComparer : IComparer<OccupationMember>
    {
        public int Compare(OccupationMember? a, OccupationMember? b) =>
            a!.TotalScore == 0 && b!.TotalScore == 0 ? 0
            : (b!.NumAreas, b.TotalScore, b.MaxScore, b.MinScore).CompareTo((a.NumAreas, a.TotalScore, a.MaxScore, a.MinScore));
    }

    /// <summary>The faction, 1 to 4, with the most offerings; of equals the one that had them first. 0 without any offering.</summary>
    public static int GetActiveFaction(this Shrine shrine)
    {
        int best = 0;
        for (int faction = 1; faction <= GameConsts.MaxShrineGods; faction++)
        {
            int count = shrine.Counts![faction - 1], most = best == 0 ? 0 : shrine.Counts[best - 1];
            if (count > most || count > 0 && count == most && shrine.Times![faction - 1] < shrine.Times[best - 1])
                best = faction;
        }
        return best;
    }

    /// <summary>Sets, and does not raise, a faction's count.</summary>
    public static void Offer(this Shrine shrine, int faction, int count, DateTime time)
    {
        shrine.Counts![faction - 1] = count;
        shrine.Times![faction - 1] = time;
    }
}
