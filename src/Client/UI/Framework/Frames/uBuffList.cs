using Host;
using QelMessenger;
using QelNotify.Lobby;
using static Kit;

/// <summary>The buffs that the player's account has now, in a row.</summary>
[Template("uis/kor/common/buff_slot")]
public class uBuffList : uFrameListBase<uBuffSlot>, ILook
{
    public List<Qel.Objects.Buff> buffList { get; private set; } = [];

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        buffList = Qel.Logics.Buff.instance.BuffList;
        scroll_.Clear();
        scroll_.SetScrollSize(buffList.Count, false);
        scroll_.SetScrollPosition(0);
    }

    protected override void OnCallback_ScrollItemSetup(int index, uBuffSlot item) => item.Init(buffList[index]);

    protected override void OnEnabled() => BuffEvent.Regist(OnBuff);
    protected override void OnDisabled() => BuffEvent.UnRegist(OnBuff);

    private void OnBuff(IMessenger message)
    {
        if (message is BuffEvent { type_: BuffEvent.Type.Refresh }) Refresh();
    }

    // The buffs lie free on the picture.
    Box ILook.Look()
    {
        var look = Place(ListOf(out scrollRectEx_).Inside()).Width(236).Height(36);
        scrollRectEx_.GetComponent<Image>()!.Color = Color.Clear;
        scrollRectEx_.Viewport!.Fill();
        return look;
    }
}
