namespace Qel.Repositories;

public class Party : IRepository
{
    /// <summary>The presets, by their index.</summary>
    public List<Objects.Party> Parties { get; } = [];
    public Objects.Party? TutorialParty { get; set; }

    /// <summary>The preset that each party type uses.</summary>
    public Dictionary<byte, int> ContentsOfPartyIndexDic { get; } = [];
}

public class Battle : IRepository
{
    /// <summary>A user who fights with several parties stands here once for each.</summary>
    public List<Objects.BattlePlayer> Players { get; } = [];
}
