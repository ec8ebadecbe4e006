using Host;
using Qel.Shared;
using static Kit;

namespace Qel.Samples;

/// <summary>Cards of all kinds side by side.</summary>
[Template("samples/cards")]
sealed class CardSheet : UIBase, ILook
{
    [Ui] private SceneObject panel_;

    Box ILook.Look() => Page(Place(out panel_));

    protected override void OnStart()
    {
        DoActivate(true);
        SamplePlayer.Enter(Fill);
    }

    private void Fill()
    {
        var list = panel_.AddComponent<GridLayout>();
        (list.CellSize, list.Spacing) = (new(104), new(10, 14));
        var heroes = Qel.Logics.Hero.instance.HeroList;
        foreach (var hero in heroes.Take(10)) uItemCardFunc.InitHero(Card(uItemCard.Size.Small), hero, false);
        foreach (int item in (ReadOnlySpan<int>)[9999, 9996, 9965, 12001, 2, 1125, 12005, 41011, 2, 51]) uItemCardFunc.InitItem(Card(uItemCard.Size.Small), item, 25);
        foreach (int item in (ReadOnlySpan<int>)[20101, 20202, 20303, 20404, 20505, 21101]) uItemCardFunc.InitEquipItem(Card(uItemCard.Size.Small), item, item == 20202);
        var marked = Card(uItemCard.Size.Small);
        uItemCardFunc.InitHero(marked, heroes[3], false);
        marked.SetCheck(true);
        marked.SetNewMark(true);
        marked.SetSelectEffect(true);
        marked = Card(uItemCard.Size.Small);
        uItemCardFunc.InitHero(marked, heroes[4], false);
        marked.SetLock(true);
        marked.SetLeader(true);
        marked.SetEnable(false);
        marked = Card(uItemCard.Size.Small);
        uItemCardFunc.InitHero(marked, heroes[5], false);
        marked.SetLimitDesc(Qel.Objects.Item.LimitType.Stars);
        marked = Card(uItemCard.Size.Small);
        uItemCardFunc.InitItem(marked, 1125, 3);
        marked.SetProb(12.5f);
        marked.SetFirstReward(true);
        var large = new SceneObject("large", panel_, ui: true);
        large.AddComponent<LayoutElement>().IgnoresLayout = true;
        (large.Rect.AnchorMin, large.Rect.AnchorMax, large.Rect.Pivot, large.Rect.SizeDelta) = (default, new(1, 0), new(0.5f, 0), new(0, 236));
        var row = large.AddComponent<RowLayout>();
        (row.Spacing, row.ControlsWidth, row.ControlsHeight, row.ExpandsWidth) = (14, false, false, false);
        for (int i = 0; i < 5; i++)
        {
            var card = uItemCard.CreateUI(large.Transform, uItemCard.Size.Large)!;
            uItemCardFunc.InitHero(card, heroes[i * 2], false);
        }
    }

    private uItemCard Card(uItemCard.Size size) => uItemCard.CreateUI(panel_.Transform, size)!;
}
