using Qel.Shared;

namespace Qel.Objects;

/// <summary>The heroes of a party that came as profiles; the player's own stand for themselves.</summary>
public class Heroes
{
    private readonly List<Hero?> heros = [];

    public void Init(List<HeroProfile>? heroProfiles)
    {
        Clear();
        foreach (var profile in heroProfiles ?? [])
            heros.Add(profile is null ? null : Logics.Hero.instance.GetHero(profile.HeroId) ?? Hero.MakeHero(profile));
    }

    public Hero? GetHero(int index) => heros.ElementAtOrDefault(index);
    public List<Hero?> GetHeroes() => heros;
    public void Clear() => heros.Clear();
}
