/*
 * Checks the tooltips: where they stand, how they replace or cover one another, what their panels
 * say and where their buttons lead. Most tests build a request with MakeTooltipPopupData and pass
 * it to Show, which opens it, waits until the tooltip is shown and returns the one panel of the
 * wanted type. Single is the tooltip that UIManager knows, while Open lists all that lie on the
 * layers, so the two together tell whether one or several are open.
 */
using System.Numerics;
using Host;
using Qel.Shared;
using static uTooltipPopup;

namespace Client.Tests.Popups;

public class TooltipTests : SampleWorld
{
    private static uTooltipPopup Single => UIManager.GetUI<uTooltipPopup>(eUIType.common_TooltipPopup)!;

    private static uTooltipPopup[] Open => [.. UILayerSystem.GetLayerItems().OfType<uTooltipPopup>()];

    /// <summary>
    /// CalcTooltipPosition is handed nothing but the panel, so the place of the finger has to come
    /// from the input. The touch must therefore precede it.
    /// </summary>
    private static void Touch(float x, float y)
    {
        Controls.InjectPointer(Pointer.Mouse, new(x, y), PointerPhase.Began);
        Controls.InjectPointer(Pointer.Mouse, new(x, y), PointerPhase.Ended);
        Step(2);
    }

    private static T Show<T>(TooltipPopupData data) where T : Component
    {
        OpenUI(data, false);
        StepUntil(static () => Single != null && Single.IsShow);
        Step(2);
        // Assert.Single also fails when a panel of the same type was left behind by an earlier
        // request.
        return Assert.Single(Single.GetComponentsInChildren<T>());
    }

    private static string Text(Component panel, string name) => panel.GetComponentsInChildren<QelText>(includeInactive: true).First(t => t.Name == name).text;

    /// <summary>
    /// The numbers fit a screen of 1280 by 720 measured from its centre, with a gap of 30 between
    /// finger and panel. A touch at x 100 is -540, and -540 + 30 + 150 gives -360. At 1200, 700
    /// there is no room to the right or above, so the panel flips: 560 - 180 = 380 and 340 - 130 =
    /// 210. A panel 1000 wide fits on neither side of 700 and is pushed in until its right edge
    /// meets the screen's: 640 - 500 = 140.
    /// </summary>
    [Theory]
    [InlineData(300, 100, 360, -360, 130)]
    [InlineData(300, 1200, 700, 380, 210)]
    [InlineData(1000, 700, 360, 140, 130)]
    public void Stands_beside_the_finger_and_on_the_screen(float width, float x, float y, float left, float up)
    {
        var panel = new SceneObject("panel", UIManager.instance!.SafeArea!.SceneObject, ui: true);
        panel.Rect.SizeDelta = new(width, 200);
        Touch(x, y);
        CalcTooltipPosition(panel.Transform);
        Assert.Equal(new Vector2(left, up), panel.Rect.AnchoredPosition);
    }

    [Fact]
    public void A_new_request_takes_the_place_of_the_last_and_one_from_a_tooltip_stands_above_it()
    {
        Show<uTooltipPopup_SimpleInfo>(MakeTooltipPopupData(eTooltipContentsType.SimpleInfo, "Title", ""));
        var unit = Show<uTooltipPopup_UnitInfo>(MakeTooltipPopupData(eTooltipContentsType.UnitInfo, 1L));
        Assert.Empty(Single.GetComponentsInChildren<uTooltipPopup_SimpleInfo>());
        // Asked for from within a tooltip, the next one is added instead of replacing the first.
        unit.OnClickHeroDamageType();
        StepUntil(static () => Open.Length == 2);
        Step(2);
        // The upper tooltip comes first in the layer items. Closing it must leave the lower one,
        // which is also the one that Single finds again.
        Open[0].GetComponentInChildren<uTooltipPopup_HeroDamageArmorTypeInfo>()!.OnClose();
        Assert.Equal([Single], Open);
        unit.GetComponentInChildren<uTooltipPopup_SkillSlot>()!.OnClick();
        StepUntil(static () => Open.Length == 2);
        // Escape takes away one tooltip at a time, from the top.
        Press(Key.Escape);
        Assert.Equal([Single], Open);
        Press(Key.Escape);
        Assert.Empty(Open);
    }

    [Fact]
    public void Skills_that_a_hero_has_yet_to_earn_say_what_it_takes()
    {
        var panel = Show<uTooltipPopup_UnitInfo>(MakeTooltipPopupData(eTooltipContentsType.UnitInfo, 201, 1, 1));
        string[] kinds = [.. panel.GetComponentsInChildren<uTooltipPopup_SkillSlot>().Select(static s => Text(s, "textSkillType_"))];
        Assert.Equal(["Ultimate", "Active 1", "Opens at 3 stars", "Opens at 5 stars"], kinds);
        // The pattern allows one coloured percentage and no braces, so a placeholder that was not
        // filled in fails here.
        Assert.All(panel.GetComponentsInChildren<uTooltipPopup_SkillSlot>(), static s =>
            Assert.Matches(@"^[^{}]*<color=#FFB43C>[0-9.]+%</color>[^{}]*$", Text(s, "textSkillDesc_")));
        panel = Show<uTooltipPopup_UnitInfo>(MakeTooltipPopupData(eTooltipContentsType.UnitInfo, 2001, 5, 2));
        Assert.All(panel.GetComponentsInChildren<uTooltipPopup_SkillSlot>(), static s => Assert.DoesNotContain("Opens", Text(s, "textSkillType_")));
    }

    [Fact]
    public void A_raid_boss_has_only_boss_skills()
    {
        var panel = Show<uTooltipPopup_SkillInfo>(MakeTooltipPopupData(eTooltipContentsType.SkillInfo, UnitTable.GetData(207), SkillTable.GetData(20701), true));
        // Text finds inactive labels too; the search for the ultimate's label leaves them out,
        // because the label may exist as long as it is hidden.
        Assert.Equal(("Boss skill", false), (Text(panel, "skillType_Active_"), panel.GetComponentsInChildren<QelText>().Any(static t => t.Name == "skillType_Ultimate_")));
    }

    [Fact]
    public void A_buff_goes_when_its_time_is_over()
    {
        // The buff runs out ten seconds from now. After five the slot is still on, after thirteen
        // it is off.
        var row = new BuffTable { BuffPopupType = (short)BuffPopupType.MainBuffPopup, TimeLimit = 60, StageLimit = 0, ActiveLocationDesc = 0 };
        var panel = Show<uTooltipPopup_BuffInfo>(MakeTooltipPopupData(eTooltipContentsType.BuffInfo, new Qel.Objects.Buff { BuffTable = row, ExpireTime = Qel.Helpers.TimeHelper.GetUtcNow().AddSeconds(10) }));
        var slot = panel.GetComponentInChildren<uTooltipPopup_BuffInfoSlot>()!;
        Step(5, 1);
        Assert.True(slot.IsOn);
        Step(8, 1);
        Assert.False(slot.IsOn);
    }

    [Fact]
    public void A_piece_offers_only_the_options_that_its_kind_has()
    {
        // Pieces that agree in everything but OptionType form one kind. The first kind with two
        // different options supplies its lowest as the piece shown and its highest as the one
        // expected after the choice.
        var (first, second) = EquipItemTable.table_.Values.Where(static r => r.OptionType > 0).GroupBy(static r => (r.EquipType, r.ItemGrade, r.ItemTier, r.BattleType, r.StatusType))
            .Select(static kind => (kind.MinBy(static r => r.OptionType)!, kind.MaxBy(static r => r.OptionType)!)).First(static pair => pair.Item1.OptionType != pair.Item2.OptionType);
        var panel = Show<uTooltipPopup_EquipItemInfo>(MakeTooltipPopupData(eTooltipContentsType.EquipItemInfo, ItemOf(first).Index, true));
        panel.OnSelectOptionType(1);
        panel.OnSelectOptionType(2);
        Assert.Contains(ItemOf(second).ItemName.zorLevelString(), Text(panel, "itemName_"));
        Assert.Empty(Errors);

        // TypeValue alone is not enough, since items of other sorts may carry the same number.
        static ItemTable ItemOf(EquipItemTable row) => ItemTable.table_.Values.First(item => item.TypeValue == row.Index && Qel.Helpers.ItemHelper.IsEquipItem(item));
    }

    /// <summary>
    /// The seal takes both the dungeon type and the floor: the same floor number under Normal, or
    /// another floor of Infinity, gives the reason with the stars.
    /// </summary>
    [Theory]
    [InlineData(DungeonType.Infinity, 900109, "Ultimates are sealed on this floor.")]
    [InlineData(DungeonType.Infinity, 900101, "This skill opens at 0 stars.")]
    [InlineData(DungeonType.Normal, 900109, "This skill opens at 0 stars.")]
    public void A_locked_skill_says_why_until_the_battle_hides_its_windows(DungeonType kind, int dungeon, string reason)
    {
        (Qel.Logics.Dungeon.instance.battleDungeonType_, Qel.Logics.Dungeon.instance.battleDungeonIndex_) = (kind, dungeon);
        uUnlockSkillTooltip.Show(null, 20701);
        uUnlockSkillTooltip? tip = null;
        // Show hands nothing back, so the tooltip is looked up in the scene until it is there and
        // shown.
        StepUntil(() => (tip = SceneObject.FindFirst<uUnlockSkillTooltip>()) is { IsShow: true });
        Step(10);
        Assert.Equal(reason, Text(tip!, "unlockText_"));
        QelNotify.Battle.BattleHideUI.TempInstance.isHideUI = true;
        QelNotify.Battle.BattleHideUI.TempInstance.BroadCast();
        Step();
        Assert.False(tip!.IsShow);
    }

    [Theory]
    [InlineData(1112, "Mix essences", eUIType.lobby_Essence_Craft)]
    [InlineData(9998, "Mix crystals", eUIType.lobby_Crystal_Craft)]
    [InlineData(1252, "Mix stones", eUIType.lobby_InventoryTranscend)]
    [InlineData(11998, "Costume parcels", eUIType.lobby_Costume_Craft)]
    [InlineData(13112, "Combine equipment", eUIType.lobby_EquipItemCombine)]
    public void A_place_where_an_item_is_made_opens_from_its_tooltip(int item, string place, eUIType window)
    {
        var tooltip = Show<uTooltipPopup_NormalItemInfo>(MakeTooltipPopupData(eTooltipContentsType.NormalItemInfo, item));
        tooltip.OnClick_Open();
        Step(2);
        // Found by the text that the player reads, and clicked with the pointer at its centre, so
        // the entry must really be within reach.
        Click(tooltip.GetComponentsInChildren<Button>().Single(button => button.GetComponentInChildren<QelText>()?.text == place));
        StepUntil(() => UIManager.GetUI(window) is var opened && opened != null && opened.IsShow);
        Assert.Empty(Open);
    }
}
