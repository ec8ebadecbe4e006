/*
 * Checks that levelling up during a lesson asks before a real hero is used up, but not before a
 * sprite is. The test makes a trigger pack the leading one of the tutorial, registers one hero as
 * material and starts the level up.
 */
using Qel.GameTrigger;
using Qel.Logics;
using Qel.Shared;
using Hero = Qel.Logics.Hero;

namespace Client.Tests.Popups;

public class LessonTests : SampleWorld
{
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_lesson_spends_sprites_without_a_question_but_no_friend(bool isSprite, bool asks)
    {
        var pack = new GameTriggerPack("lesson", [[new()]]);
        GameTriggerManager.Instance.Add(pack);
        Tutorial.instance.Leading = pack;
        var target = Hero.instance.SortedHeroes.First(static hero => hero.IsHeroType() && !hero.IsMaxLevel());
        // Picks a sprite or an ordinary hero depending on the case, never the target itself.
        var given = Hero.instance.SortedHeroes.First(hero => hero != target && hero.IsLevelUpMaterialHero() == isSprite);
        var window = Open<uHeroInfos_LevelUp>(eUIType.lobby_HeroLevelUp);
        window.Init(target.HeroId);
        // Init comes first and the material is registered afterwards, straight in the shared list
        // that the level up reads.
        Hero.instance.MaterialRegistList.Add(given.HeroId);
        window.OnLevelUp();
        Step(20);
        Assert.Equal(asks, UILayerSystem.GetLayerItems().Exists(static shown => shown is uPopupCommon));
    }
}
