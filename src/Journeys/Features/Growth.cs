using System.Collections;
using Host.Desktop;
using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Growth : JourneyFeature
{
    /// <summary>
    /// "grown UNIT STARS RANK TRANSCEND [COUNT]": at his level cap. "failures UNIT COUNT": so many tries of that unit's heroes have
    /// failed; 100 makes the next one sure, -100 hopeless.
    /// </summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["grown"] = static (player, n) =>
        {
            for (int made = 0; made < (n.Length > 4 ? n[4] : 1); made++)
            {
                var hero = player.AddHero(UnitTable.GetData(n[0]), n[1]);
                (hero.Rank, hero.Upgrade) = (n[2], n[3]);
                HeroRules.GainExp(hero, int.MaxValue);
            }
        },
        ["failures"] = static (player, n) =>
        {
            foreach (var hero in player.Heroes.Where(hero => hero.Unit == n[0])) hero.CubeEnchantBonus = hero.LimitBeyondBonus = (short)n[1];
        },
    };

    /// <summary>"grown UNIT" lists stars, rank and transcend step of each such hero: 4/0/0,6/12/1.</summary>
    public override void List(Belongings owned)
    {
        foreach (var hero in Qel.Logics.Hero.instance.HeroList)
        {
            owned[$"grown {hero.HeroUnit}"] = string.Join(',', Qel.Logics.Hero.instance.GetHeroes(hero.HeroUnit).Select(static same => $"{same.Evolve}/{same.Rank}/{same.Upgrade}").Order());
            owned[$"failures {hero.HeroId}"] = $"{hero.CubeEnchantBonus} {hero.HeroLimitTranscendBonus}";
            owned[$"potentials {hero.HeroId}"] = string.Join(' ', hero.PotentialityAll.Concat(hero.Skills.Potentiality ?? []).Select(static skill => $"{skill?.Id}/{skill?.Level}"));
        }
    }

    /// <summary>"spend UNIT" presses, in the list beside a growth, a hero of that unit who isn't chosen yet.</summary>
    public override void AddOrders(InputScript script, Installation game) => script.Add("spend", words => Spend(int.Parse(words[0])));

    private static IEnumerable Spend(int unit)
    {
        var heroes = Qel.Logics.Hero.instance;
        return Equipment.PressCard(() => ScreenElements.Find($"{nameof(uHeroInfos_MaterialHeroInventory)}/{nameof(uHeroInfos_MaterialHeroSlot)}").FirstOrDefault(card =>
            heroes.GetHero(card.GetComponent<uHeroInfos_MaterialHeroSlot>()!.HoreId) is { } hero && hero.HeroUnit == unit && !heroes.IsExistMaterialHeroList(hero.HeroId)));
    }
}
