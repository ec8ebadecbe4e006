using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the maze")]
public class Maze : BaseLogic<Maze>
{
    public DateTime SeasonEndTime { get; set; }
    public int LastClearId { get; set; }
    public int MazeSetIndex { get; set; }
    public int MoveCount { get; set; }
    public int MazeSpotId { get; set; }
    public bool PossibleSave { get; set; } = true;
    public List<MazeHero>? HeroList { get; set; }
    public List<MazeHero>? EnemyHeroList { get; set; }
    public List<MazeHero>? MonsterList { get; set; }
    public List<MazeSpot>? SpotList { get; set; }
    public List<MazeDummyParty>? PvPPartyList { get; set; }
    public List<Objects.Hero?>? PvPHeroObjectList { get; set; }
    public Rewards? Rewards { get; set; }

    /// <summary>What waits where the player stands.</summary>
    [Pending("the maze")]
    public SpotType CurrentSpotType
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the maze")]
    public bool BeginMaze
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the end of a battle in the maze")]
    public void EndBattle() => Pending.Note();

    /// <summary>The spots that can be entered next.</summary>
    public List<int> LastLinkSpot { get; set; } = [];

    [Pending("the maze")]
    public int GetLastClearedSpotPositionId()
    {
        Pending.Note();
        return -1;
    }

    [Pending("the maze")]
    public bool IsDieHero(long heroId)
    {
        Pending.Note();
        return default;
    }

    [Pending("the maze")]
    public float GetHeroStatus(long heroId, int statusType)
    {
        Pending.Note();
        return default;
    }

    [Pending("the maze")]
    public void SetHeroStatus(long heroId, float value, int statusType) => Pending.Note();

    [Pending("the maze")]
    public void SetMazeSpotObjectList(List<MazeSpot>? list) => Pending.Note();

    [Pending("the maze")]
    public List<MazeHero> GetEndHeroList()
    {
        Pending.Note();
        return [];
    }

    [Pending("the maze")]
    public void TakeRewards(Action? closeCallBack) => Pending.Note();

    /// <summary>How many monsters the battle of this spot has brought.</summary>
    public int SpawnMonsterCount { get; set; }

    [Pending("the monsters of the maze")]
    public float GetMonsterStatus(int dungeonIndex, int spawnGuid, out long monsterId, int statusType)
    {
        Pending.Note();
        monsterId = 0;
        return statusType == 0 ? 1 : 0;
    }

    [Pending("what a battle leaves of heroes and monsters")]
    public void SaveAllobjectStatus() => Pending.Note();

    /// <summary>What the cleared spots have granted.</summary>
    public List<int> MazeSkills { get; } = [];

    [Pending("the labyrinth")]
    public void ListUpMazeSkills() => Pending.Note();

    [Pending("the wounds of opponents in the maze")]
    public float GetEnemyStatus(long heroId, int statusType)
    {
        Pending.Note();
        return 1;
    }
}
