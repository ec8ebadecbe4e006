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

    public override void List(Belongings owned)
    {
        foreach (var hero in Qel.Logics.Hero.instance.HeroList)
        {
            owned[$"failures {hero.HeroId}"] = $"{hero.CubeEnchantBonus} {hero.HeroLimitTranscendBonus}";
            owned[$"potentials {hero.HeroId}"] = string.Join(' ', hero.PotentialityAll.Concat(hero.Skills.Potentiality ?? []).Select(static skill => $"{skill?.Id}/{skill?.Level}"));
        }
    }
}
