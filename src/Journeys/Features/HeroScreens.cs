using System.Collections;
using Host;
using Host.Desktop;
using Server;
using Server.Features;
using Logics = Qel.Logics;

namespace Journeys.Features;

/// <summary>The details of heroes and the collection.</summary>
internal sealed class HeroScreens : JourneyFeature
{
    /// <summary>"beaten UNIT COUNT"</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["beaten"] = static (player, n) => player.CountMonsters(Enumerable.Repeat(n[0], n[1])),
    };

    /// <summary>"hero UNIT [LEVEL]" presses the first card of such a hero in the list beside the details; "raise UNIT SPRITES" spends sprites on him.</summary>
    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("hero", words => Choose(script, int.Parse(words[0]), words.Length > 1 ? int.Parse(words[1]) : null));
        script.Add("raise", words => Raise(script, int.Parse(words[0]), int.Parse(words[1])));
    }

    /// <summary>"gear of UNIT" has the worn items in the order of their slots, "skills of UNIT" the levels in the order of the tab.</summary>
    public override void List(Belongings owned)
    {
        foreach (var hero in Logics.Hero.instance.HeroList.Where(static hero => hero.IsHeroType()).OrderByDescending(static hero => hero.HeroId))
        {
            string gear = string.Join(',', AutoEquip.GetHeroEquipedList(hero).Select(static piece => piece.Id).DefaultIfEmpty());
            string skills = string.Join(',', Qel.Shared.SkillPlaces.Of(hero.UnitTable).Select(place => hero.GetSkillOfSkillId(place.Skill)?.Level ?? 0));
            owned[$"outfit {hero.HeroId}"] = $"gear {gear} skills {skills}";
            // The oldest hero of a unit answers for it.
            (owned[$"gear of {hero.HeroUnit}"], owned[$"skills of {hero.HeroUnit}"], owned[$"skin of {hero.HeroUnit}"]) = (gear, skills, $"{hero.Skin}");
        }
        owned.Note("locked heroes", Logics.Hero.instance.HeroList.Count(static hero => hero.Lock));
        owned.Note("locked spirits", Logics.Spirit.instance.SpiritList.Count(static spirit => spirit.Lock));
        owned.Note("leader", Logics.Hero.instance.GetHero(Logics.User.instance.LeaderHeroId)?.HeroUnit ?? 0);
    }

    private static IEnumerable Raise(InputScript script, int unit, int sprites)
    {
        yield return Choose(script, unit, null);
        yield return script.Do("press uHeroInfos/OnLevelUp");
        for (int i = 1; i <= sprites; i++) yield return script.Do($"press uHeroInfos_MaterialHeroSlot[{i}]");
        yield return script.Do("press uHeroInfos_LevelUp/OnLevelUp");
        yield return script.Do("press uPopupCommon/OnConfirm");
        yield return script.Do("press uHeroInfos_LevelUpResult/OnClose");
        yield return script.Do("key Escape");
    }

    private static IEnumerable Choose(InputScript script, int unit, int? level)
    {
        const int Turns = 60;
        yield return script.Do("see uHeroInfos_HeroSlot");
        for (int turn = 0; turn < Turns; turn++)
        {
            yield return ScriptOrders.Wait(0.3f);
            var card = ScreenElements.Find(nameof(uHeroInfos_HeroSlot)).FirstOrDefault(slot =>
                Logics.Hero.instance.GetHero(slot.GetComponent<uHeroInfos_HeroSlot>()!.HoreId) is { } hero && hero.HeroUnit == unit && hero.Level == (level ?? hero.Level));
            if (card == null) yield return script.Do($"scroll uHeroInfos/scroll_ {(turn == 0 ? 200 : -5)}");
            else if (ScreenElements.Reach(card) is { } place)
            {
                yield return ScriptOrders.Click(place);
                yield return ScriptOrders.Wait(0.1f);
                if (UIManager.GetUI<uHeroInfos>(eUIType.lobby_HeroDetails)!.HeroId == card.GetComponent<uHeroInfos_HeroSlot>()!.HoreId) yield break;
            }
        }
        throw new ScriptException("No such hero is in the list.");
    }
}
