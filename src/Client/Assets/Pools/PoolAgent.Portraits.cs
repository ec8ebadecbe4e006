/*
 * Loads two pictures for each listed hero and keeps them by icon number. AddPreloadPortraitList
 * collects the heroes, PreLoadPortrait starts the task that loads for one after the other, and the
 * two getters give null for what isn't loaded. ClearBattlePreload empties the list and both
 * dictionaries.
 */
using System.Collections;
using BattleSystem;
using BundleSystem;
using Host;

namespace Pool;

// The pictures that heroes show with their skills.
public partial class PoolAgent
{
    private const string HERO_IMAGES = "hero_images/";

    private static readonly List<BattleHero> preloadPortraitList_ = new(5);
    private static readonly Dictionary<int, Sprite> spriteUltimateSkill_ = [], spriteActiveSkill_ = [];

    public static void AddPreloadPortraitList(BattleHero hero) => preloadPortraitList_.Add(hero);

    public static void PreLoadPortrait()
    {
        if (this_ != null) this_.StartTask(CoAddPreloadPortraitList(preloadPortraitList_));
    }

    public static Sprite? GetUltimateSkillImageSpawn(int heroIcon) => spriteUltimateSkill_.GetValueOrDefault(heroIcon);
    public static Sprite? GetActiveSkillImageSpawn(int heroIcon) => spriteActiveSkill_.GetValueOrDefault(heroIcon);

    private static IEnumerator CoAddPreloadPortraitList(List<BattleHero> heroes)
    {
        // The task waits between frames, and ClearBattlePreload may empty the list meanwhile; a
        // loop over the list itself would then throw.
        foreach (var unit in heroes.ToArray())
        {
            if (unit == null || unit.IsTeam(BattleActor.Team.SubHero | BattleActor.Team.AllyHero)) continue;
            if (Qel.Logics.Hero.instance.GetHero(unit.HeroId)?.SkinTable is not { } skin) continue;
            int icon = skin.Icon;
            var picture = new Picture();
            yield return Load($"{HERO_IMAGES}{icon}/dialogue", picture);
            // Without the first picture the second isn't tried.
            if (picture.Sprite is null)
            {
                QelDebug.LogError($"dialogue is not exist image! [ fileName : {icon} ]");
                continue;
            }
            // Heroes with the same icon share a picture: the first one stays.
            spriteUltimateSkill_.TryAdd(icon, picture.Sprite);
            // The holder can be used again, since Load overwrites it, with null on a failure.
            yield return Load($"{HERO_IMAGES}{icon}/activeskill", picture);
            if (picture.Sprite is null)
                QelDebug.LogError($"activeskill is not exist image! [ fileName : {HERO_IMAGES}{icon}/activeskill ]");
            else
                spriteActiveSkill_.TryAdd(icon, picture.Sprite);
        }
    }

    private static IEnumerator Load(string path, Picture into)
    {
        var handle = QelAsync.Pop();
        UIManager.instance!.QelResource.LoadAssetAsync(path, handle);
        while (!handle.isDone) yield return null;
        into.Sprite = handle.obj is Asset { obj: Texture picture } ? picture.ToSprite() : null;
        handle.PushSelf();
        // Now, and not in the middle of the fight.
        if (into.Sprite is { } loaded) Sprites.Begin(loaded);
    }

    /// <summary>
    /// Carries the result out of Load, as an iterator can't have out or ref parameters.
    /// </summary>
    private sealed class Picture
    {
        public Sprite? Sprite;
    }
}
