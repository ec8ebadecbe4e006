using Qel.Objects;
using GrowthType = uHeroInfos_GrowthResult.GrowthType;

// What the windows of heroes open with.

public record SelectedHeroInfo(long heroId);

public record DisassembleResultInfo(List<long> HeroList, long SelectedHeroId)
{
    public List<long> HeroList { get; } = [.. HeroList]; // the screen's own list goes on changing
}

/// <summary>The show of a growth. The numbers name heroes, pieces of equipment or costumes, as the contents have it.</summary>
public record CombineEvolutionDirectionInfo(uCombineDirection.GrowthType growthType, uCombineDirection.ContentsType type, long targetData, long materialData,
    bool isSuccess, Action? callback)
{
    public CombineEvolutionDirectionInfo(uCombineDirection.GrowthType growthType, uCombineDirection.ContentsType type, long targetData, long materialData,
        Action? callback) : this(growthType, type, targetData, materialData, true, callback) { }

    public CombineEvolutionDirectionInfo(uCombineDirection.GrowthType growthType, uCombineDirection.ContentsType type, long targetData, Hero? prevAwakeHero,
        Action? callback) : this(growthType, type, targetData, 0, callback) => this.prevAwakeHero = prevAwakeHero;

    /// <summary>The hero before the awakening.</summary>
    public Hero? prevAwakeHero { get; }
}

public record Hero_GrowthResultInfo(long heroId, GrowthType growthType, bool isSuccess, Action? callback, Action? failCallback)
{
    public Hero_GrowthResultInfo(long heroId, GrowthType growthType, Action? callback) : this(heroId, growthType, true, callback, null) { }

    public Hero_GrowthResultInfo(long heroId, GrowthType growthType, int gainItemId, int gainItemCount, Action? callback) : this(heroId, growthType, callback) =>
        (this.gainItemId, this.gainItemCount) = (gainItemId, gainItemCount);

    public int gainItemId { get; }
    public int gainItemCount { get; }
}

public record Hero_LevelUpResultInfo(long heroId, int prevLevel);
public record Hero_TranscendResultInfo(long heroId, Action? callback);
public record Hero_UpgradeResultInfo(bool isSuccess, long heroId, int prevRank, int deltaHeroBonus, int deltaCubeBonus, Action? callback);
