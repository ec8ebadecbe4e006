using System.Collections;
using Host.Desktop;
using Qel.Shared;
using Server.Features;
using Logics = Qel.Logics;

namespace Journeys.Features;

/// <summary>What the party takes into a battle and brings back from it.</summary>
internal sealed class Fighters : JourneyFeature
{
    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("fighting", static words => Expect(words[0], Lines(static _ => true)));
        script.Add("strengthened", static words => Expect(words[1], Lines(hero =>
            hero.BattleActor.ConditionStatus.skillAffectList.Any(effect => effect.SkillIndex == int.Parse(words[0])))));
        script.Add("counted", _ => Counted(game));
    }

    /// <summary>The units on the field, from the front to the back and by number: 101/201,401/301,501.</summary>
    private static string Lines(Func<ZORBattleObject, bool> wanted) => string.Join('/', PartyRules.Lines.Select(line => string.Join(',',
        BattleHeroManager.instance!.AliveObjects.Where(hero => hero.FormationType == line && wanted(hero)).Select(static hero => hero.UnitTable!.Index).Order())));

    /// <summary>The monster catalog isn't fetched at a log-in, so the last check of a journey can't compare it.</summary>
    private static IEnumerable Counted(Installation game)
    {
        string saved = "";
        game.Change(player => saved = Counts(player.Catalog.Monsters));
        if (saved.Length == 0) throw new ScriptException("No monster has been counted.");
        return Expect(saved, Counts(Logics.Hero.instance.GetCatalogMonsterList()));

        static string Counts(List<MonsterInfo> monsters) => string.Join(',', monsters.Select(static monster => $"{monster.Unit}x{monster.Count}").Order());
    }

    private static IEnumerable Expect(string expected, string found) => found == expected ? Array.Empty<object>() : throw new ScriptException($"It is {found}, not {expected}.");
}
