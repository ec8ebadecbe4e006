using Host;

namespace Qel.Samples;

[Template("samples/widget-list", Frame.Screen)]
sealed class WidgetList : Component
{
    sealed class Scroll : InfiniteScroll<WidgetRow>;

    [Ui(4)] private ToggleButton[] tabs_ = null!;
    [Ui] private Scroll scroll_ = new();
    [Ui] private QelImageText gold_ = null!;
    [Ui] private QelText textName_ = null!;
    [Ui] private UIProgressbar progress_ = null!;
    [Ui] private ToggleBG lock_ = null!;
    [Ui] private uGrid gridReward_ = null!;
    [Ui] private QelText desc_ = null!;

    protected override void OnStart()
    {
        scroll_.Setup((i, row) => row.Show(i));
        scroll_.SetScrollSize(10_000, false);
        scroll_.SetScrollPosition(123);
        tabs_[1].OnToggles(true);
        tabs_[3].OnActive(false);
        gold_.Text = "1,284,500";
        textName_.text = "새벽의 은하 Galaxy of dawn";
        progress_.Value = 0.65f;
        lock_.OnToggle(true);
        desc_.text = "안개 숲길이 다시 열렸어요. The <color=#7DE040>misty</color> path is open again.";
        for (int i = 0; i < 5; i++) Theme.Paint(new SceneObject("reward", gridReward_.SceneObject, ui: true), "panel/card");
    }

    [Click(nameof(tabs_))] private void OnTab(int i) { for (int k = 0; k < tabs_.Length; k++) tabs_[k].OnToggles(k == i); }
    [Click] private void OnConfirm() { }
    [Click] private void OnCancel() { }
    [Click] private void OnClose() => Destroy(SceneObject);
}

[Template("samples/widget-row", Frame.Row)]
sealed class WidgetRow : Component
{
    [Ui] private Image icon_ = null!;
    [Ui] private QelText title_ = null!;
    [Ui] private QelText desc_ = null!;
    [Ui] private QelImageText price_ = null!;
    [Ui] private UIProgressbar progress_ = null!;
    [Click] private void OnBuy() { }

    public void Show(int i)
    {
        title_.text = "Entry " + i;
        desc_.text = "길드 원정대 모집 중, 초보 환영";
        desc_.IsActiveColor = i % 3 != 0;
        price_.Text = (i * 37).ToString();
        progress_.Value = i % 10 / 9f;
        icon_.Sprite = "icons/item/" + (i % 7);
    }
}

[Template("samples/widget-art", Frame.Popup, Width = 900, Height = 560)]
sealed class WidgetArt : Component
{
    [Ui] private uGrid cards_;
    [Ui] private uGrid classes_;
    [Ui] private uGrid pays_;
    [Ui] private uGrid effects_;
    [Ui] private QelText name_;
    [Click] private void OnClose() => Destroy(SceneObject);

    protected override void OnStart()
    {
        new SceneObject("tasks").AddComponent<CoroutineSystem>();
        QelResourcesLoader.Setup(new SceneObject("loader"), 0);
        CommonSprites.LoadAsync(QelAsync.Pop());
        StartTask(Fill());
    }

    private System.Collections.IEnumerator Fill()
    {
        for (int i = 0; i < 12; i++) yield return null;
        for (int i = 1; i <= 8; i++)
        {
            var back = Make(cards_, CommonSprites.GetCardTierFrameLarge(i, false) is null ? null : new Sprite("panel/tier" + i));
            back.Type = ImageType.Sliced;
            var icon = Theme.Back(back.SceneObject, "icon", "icons/hero/" + i, 4); icon.Type = ImageType.Simple;
            Theme.Back(back.SceneObject, "frame", "panel/tier" + i + "-frame");
        }
        foreach (var t in Enum.GetValues<Qel.Shared.BattleType>().Take(6)) Make(classes_, CommonSprites.GetCardBattleTypeLarge(t));
        Make(classes_, CommonSprites.GetGenerTypeImage(Qel.Shared.SexType.Male));
        Make(classes_, CommonSprites.GetGenerTypeImage(Qel.Shared.SexType.Female));
        for (int i = 0; i < 7; i++) Make(classes_, CommonSprites.GetHeroRankIconPanel(i));
        foreach (var t in Enum.GetValues<eResrouceType>()) Make(pays_, CommonSprites.GetResrouceType(t));
        var g = Make(effects_, null).SceneObject.AddComponent<ImageGradient>(); g.directionType_ = ImageGradient.DirectionType.Horizontal; g.SetGradient(new(Color.Red, Color.Blue)); g.SetMaterial();
        var v = Make(effects_, "panel/teal").SceneObject.AddComponent<ImageVertexRePosition>(); v.value_ = new(15, 15); v.vertexIndex_ = 1;
        var p = Make(effects_, "panel/amber").SceneObject.AddComponent<ParallelogramEx>(); p.value_ = 20;
        Make(effects_, "icons/class/sword").SceneObject.AddComponent<QelOutline>().effectColor_ = Color.White;
        Make(effects_, "icons/class/sword").Grey = 1;
        name_.text = "그라데이션 gradient over letters";
        name_.SceneObject.AddComponent<GradientGraphic>().startEdge_ = GradientGraphic.Edge.Left;
        name_.GetComponent<GradientGraphic>()!.SetColor(Theme.Gold, Color.Hex("FF6FA0"));
    }

    private static Image Make(uGrid grid, Sprite? sprite)
    {
        var i = new SceneObject("x", grid.SceneObject, ui: true).AddComponent<Image>();
        i.Sprite = sprite;
        return i;
    }
}
