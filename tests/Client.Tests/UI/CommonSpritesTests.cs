using Host;
using Qel.Shared;

namespace Client.Tests.UI;

public class CommonSpritesTests : WindowWorld
{
    [Fact]
    public void Finds_the_image_for_a_value_of_the_game()
    {
        Assert.Null(CommonSprites.GetTierBg_New(1));
        new SceneObject("tasks").AddComponent<Qel.CoroutineSystem>();
        var loading = QelDataPool<QelAsync>.Pop();
        CommonSprites.LoadAsync(loading);
        StepUntil(() => loading.isDone);
        Assert.Equal(true, loading.obj);

        (Sprite? Found, string Name)[] cases =
        [
            (CommonSprites.GetCardTierFrameMedium(3, true), "panel/tier8-frame"),
            (CommonSprites.GetCardTierFrameMedium(7, true), "panel/tier7-frame"),
            (CommonSprites.GetCardTierFrameSmall(2, true), "panel/tier4-frame"),
            (CommonSprites.GetCardTierFrameSmall(7, true), "panel/tier7-frame"),
            (CommonSprites.GetCardTierFrameSmall(2, false), "panel/tier2-frame"),
            (CommonSprites.GetTierBg_New(0), "panel/tier1"),
            (CommonSprites.GetTierBg_New(9), "panel/tier7"),
            (CommonSprites.GetGoodCardBackImage(8), "panel/tier1"),
            (CommonSprites.GetCardBattleType(BattleType.Magic_Exp), "icons/class/staff"),
            (CommonSprites.GetCardBattleType(BattleType.None), "icons/class/shield"),
            (CommonSprites.GetCardBattleType(BattleType.Unit_Rank), "icons/class/crown"),
            (CommonSprites.GetCardBattleType2(BattleType.Unit_Rank), "icons/class/shield"),
            (CommonSprites.GetCardBattleTypeLarge(BattleType.None), "icons/class/none"),
            (CommonSprites.GetResrouceType(eResrouceType.Dia), "icons/pay/gem_red"),
            (CommonSprites.GetFormationSkillImage(BattleArrayLine.Middle, StatusType.HP), "icons/line/middle_red_heart"),
        ];
        Assert.All(cases, static c => Assert.Equal(c.Name, c.Found?.Name));
        Assert.Null(CommonSprites.GetTierRestrictionImage(0));
        Assert.Empty(Errors);
        CommonSprites.GetEquipOptionType(OptionType.None);
        Assert.Contains("Error: Invalid OptionType (OptionType: None)", Logged);
        // Each thing that one pays with has an image.
        Assert.All(Enum.GetValues<eResrouceType>(), static type => Assert.NotNull(CommonSprites.GetResrouceType(type)));
    }
}
