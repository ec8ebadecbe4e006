using Qel.Shared;

namespace Qel.Objects;

/// <summary>An opponent whose party the game plays.</summary>
public class PvPPlayer
{
    private const int Slots = 9, UnrankedScore = 1000, UnrankedPlace = 100;

    private readonly int battlePowerBase;

    /// <summary>Somebody who stands on no ladder, such as a guard of the maze.</summary>
    public PvPPlayer(PlayerProfile player)
    {
        var profile = UserProfile = player.UserProfile ?? new();
        (Id, Image, Level, Score, Ranking, battlePowerBase) = (
            profile.Id,
            profile.Image,
            profile.Level,
            UnrankedScore,
            UnrankedPlace,
            player.BattlePower
        );
        NickName = profile.Nickname = NameOf(Id, profile.Nickname);
        Heroes = [.. (player.HeroProfiles ?? []).Select(static hero => hero?.HeroId > 0 ? Hero.MakeHero(hero) : null)];
    }

    public PvPPlayer(OccupyPvPMatchingInfo info)
    {
        Id = info.UserId;
        Image = info.Image;
        Level = info.Level;
        Score = info.SeasonScore;
        Ranking = info.Ranking;
        battlePowerBase = info.BattlePower;
        (NickName, BlockType) = (NameOf(Id, info.NickName), info.BlockType);
        var taken = string.IsNullOrEmpty(info.HeroPositions)
            ? Enumerable.Range(0, Slots).Select(slot => At(slot) is { BattleHeroIdx: not 0 })
            : info.HeroPositions.Split(',').Select(static part => long.TryParse(part, out long id) && id != 0);
        Heroes = [.. taken.Select((isTaken, slot) => isTaken ? Hero.MakeHero(At(slot)) : null)];

        HeroProfile? At(int slot) => info.HeroProfiles?.ElementAtOrDefault(slot);
    }

    public UserProfile? UserProfile { get; }
    public long Id { get; }
    public int Image { get; }
    public int Level { get; }
    public string NickName { get; }
    public long Score { get; }
    public int Ranking { get; }

    /// <summary>Other than 0: he can't be fought now.</summary>
    public sbyte BlockType { get; }

    /// <summary>By slot.</summary>
    public List<Hero?> Heroes { get; }

    public int BattlePower => Math.Max(battlePowerBase, (int)Heroes.Sum(static hero => hero?.GetBattlePoint() ?? 0));

    /// <summary>Somebody whom nobody plays has a negative id, and the number of a text as his name.</summary>
    public static string NameOf(long id, string nickname) =>
        id < 0 && int.TryParse(nickname, out int text) ? text.zorLevelString() : nickname;
}
