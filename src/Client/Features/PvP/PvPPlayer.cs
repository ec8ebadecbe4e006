using Host;
using Qel.Shared;

namespace Qel.Objects;

/// <summary>An opponent whose party the game plays.</summary>
[Pending("opponents in duels")]
public class PvPPlayer
{
    public UserProfile? UserProfile { get; set; }
    public long Id { get; set; }
    public int Image { get; set; }
    public int Level { get; set; }
    public string NickName { get; set; } = "";
    public int BattlePower { get; set; }
    public int Ranking { get; set; }

    /// <summary>By slot.</summary>
    public List<Hero?> Heroes { get; } = [];
}
