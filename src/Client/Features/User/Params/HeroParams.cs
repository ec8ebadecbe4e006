/*
 * Carries values from the code that opens a hero window to the window itself. The classes are
 * filled through SetInfo or a settable field and can be filled again, while the records get their
 * values when they are built. Callbacks are only stored here; calling them is left to whoever
 * reads the object.
 */
using Qel.Objects;
using ContentsType = uCombineDirection.ContentsType;
using Direction = uCombineDirection.GrowthType;
using GrowthType = uHeroInfos_GrowthResult.GrowthType;

// What the windows of heroes open with.

public class SelectedHeroInfo
{
    public long heroId;
}

public class DisassembleResultInfo
{
    public long SelectedHeroId { get; private set; }
    /// <summary>
    /// Starts empty, so reading it before SetInfo gives no heroes instead of null.
    /// </summary>
    public List<long> HeroList { get; private set; } = [];

    /// <summary>Copies the list, since the screen's own goes on changing.</summary>
    public void SetInfo(List<long> heroList, long heroId) => (HeroList, SelectedHeroId) = ([.. heroList], heroId);
}

/// <summary>The show of a growth. The numbers name heroes, pieces of equipment or costumes, as the contents have it.</summary>
public class CombineEvolutionDirectionInfo
{
    public Direction growthType { get; private set; }
    public ContentsType type { get; private set; }
    public long targetData { get; private set; }
    public long materialData { get; private set; }

    /// <summary>The hero before the awakening.</summary>
    public Hero? prevAwakeHero { get; private set; }

    public Action? callback { get; private set; }
    /// <summary>
    /// Only the SetInfo overload with an isSuccess parameter writes this; the other two leave it as
    /// it is.
    /// </summary>
    public bool isSuccess { get; private set; } = true;

    /// <summary>
    /// The other two overloads go through this one. It sets prevAwakeHero to null, so an object
    /// that is used again doesn't show the hero of an earlier awakening.
    /// </summary>
    public void SetInfo(Direction growthType, ContentsType type, long target, long material, Action? callback) =>
        (this.growthType, this.type, targetData, materialData, prevAwakeHero, this.callback) = (
            growthType,
            type,
            target,
            material,
            null,
            callback
        );

    public void SetInfo(Direction growthType, ContentsType type, long target, Hero? prevAwakeHero, Action? callback)
    {
        // Must come before the assignment below, because this call clears prevAwakeHero. The 0
        // says that no material is named, and being a number it picks the overload with a
        // material.
        SetInfo(growthType, type, target, 0, callback);
        this.prevAwakeHero = prevAwakeHero;
    }

    public void SetInfo(Direction growthType, ContentsType type, long target, long material, bool isSuccess, Action? callback)
    {
        SetInfo(growthType, type, target, material, callback);
        this.isSuccess = isSuccess;
    }
}

/// <summary>
/// The full constructor is the only one that can report a failure or take a failCallback. The two
/// shorter ones below end up here with success and no failCallback.
/// </summary>
public record Hero_GrowthResultInfo(long heroId, GrowthType growthType, bool isSuccess, Action? callback, Action? failCallback)
{
    public Hero_GrowthResultInfo(long heroId, GrowthType growthType, Action? callback) : this(heroId, growthType, true, callback, null) { }

    public Hero_GrowthResultInfo(long heroId, GrowthType growthType, int gainItemId, int gainItemCount, Action? callback)
        : this(heroId, growthType, callback) => (this.gainItemId, this.gainItemCount) = (gainItemId, gainItemCount);

    /// <summary>
    /// Set only by the constructor that takes an item; with the others this and the count are 0.
    /// </summary>
    public int gainItemId { get; }
    public int gainItemCount { get; }
}

public record Hero_LevelUpResultInfo(long heroId, int prevLevel, long gained);
public record Hero_TranscendResultInfo(long heroId, Action? callback);
public record Hero_UpgradeResultInfo(bool isSuccess, long heroId, int prevRank, int deltaHeroBonus, int deltaCubeBonus, Action? callback);
