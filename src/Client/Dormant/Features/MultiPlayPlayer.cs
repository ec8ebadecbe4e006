using Qel.Shared;

namespace Qel.Objects;

/// <summary>A player of a room with his heroes and scores.</summary>
public class MultiPlayPlayer(int stageIndex, PlayerProfile profile)
{
    public List<Hero?> Heroes { get; } = profile.HeroProfiles?.ConvertAll(Hero.MakeHero) ?? [];
    public List<byte> BattleHeroIdx { get; } = profile.HeroProfiles?.ConvertAll(static hero => hero.BattleHeroIdx) ?? [];
    public UserProfile? UserProfile { get; } = profile.UserProfile;
    public bool IsATeam { get; set; } = profile.IamATeam;
    public byte BattleArray { get; set; } = profile.BattleArray;
    public int BattlePower { get; set; } = profile.BattlePower;
    public int StageIndex { get; set; } = stageIndex;
    public int MVPPoint { get; set; }
    public int DMatchScore { get; set; } = profile.DMatchScore;
    public int DMatchPrevRank { get; set; } = profile.DMatchPrevRank;
    public int CPvPScore { get; set; } = profile.CPvPScore;
    public int CPvPPrevRank { get; set; } = profile.CPvPPrevRank;
    public int OPvPPrevRank { get; set; } = profile.OPvPPrevRank;

    /// <summary>Without a profile one that nobody has.</summary>
    public long ID => UserProfile?.Id ?? int.MaxValue;
}
