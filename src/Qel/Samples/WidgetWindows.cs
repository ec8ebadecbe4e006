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
