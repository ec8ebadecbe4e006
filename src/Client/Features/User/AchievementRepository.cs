using Qel.Shared;

namespace Qel.Repositories;

/// <summary>What the server has counted, and which achievements it knows as reached.</summary>
public class Achievement : IRepository
{
    /// <summary>Counts by what is counted and for whom.</summary>
    public readonly Dictionary<AchievementContents, Dictionary<int, int>> achievementList = [];

    /// <summary>The reached ones; true when the reward was taken.</summary>
    public readonly Dictionary<int, bool> completeList = [];
}
