using Host;
using Qel.Helpers;
using QelNotify;

/// <summary>One buff: what it does, how long and where. It goes when its time is over.</summary>
public class uTooltipPopup_BuffInfoSlot : uFrameBase, IDesigned
{
    private const int ValueText = 20000071, CountText = 20000063;

    [Ui] private QelText type_;
    [Ui] private QelText value_;
    [Ui] private QelText remainingTime_;
    [Ui] private QelText remainingCount_;
    [Ui] private QelText applyPlace_;
    [Ui] private SceneObject remainingTimeObj_;
    [Ui] private SceneObject remainingCountObj_;
    [Ui] private SceneObject applyPlaceObj_;

    private DateTime expireTime_;

    public void Init(Qel.Objects.Buff buff)
    {
        if (buff.BuffTable is not { } row) return;
        Show();
        type_.text = buff.TypeName;
        value_.text = string.Format(ValueText.zorSystemString(), row.BuffRateValue);
        expireTime_ = row.TimeLimit >= 1 ? buff.ExpireTime : DateTime.MinValue;
        Write(remainingTimeObj_, remainingTime_, row.TimeLimit >= 1, () => TimeHelper.GetRemainText(expireTime_));
        Write(remainingCountObj_, remainingCount_, row.StageLimit >= 1, () => string.Format(CountText.zorSystemString(), buff.RemainCount));
        Write(applyPlaceObj_, applyPlace_, row.ActiveLocationDesc >= 1, () => row.ActiveLocationDesc.zorLevelString());

        static void Write(SceneObject line, QelText text, bool isShown, Func<string> content)
        {
            line.SetActive(isShown);
            if (isShown) text.text = content();
        }
    }

    public override void Show()
    {
        if (!IsOn) TimeEvent.Regist(OnTimeEvent);
        base.Show();
    }

    public override void Hide()
    {
        if (IsOn) TimeEvent.UnRegist(OnTimeEvent);
        base.Hide();
    }

    protected override void OnDestroyed()
    {
        if (IsOn) TimeEvent.UnRegist(OnTimeEvent);
    }

    private void OnTimeEvent(QelMessenger.IMessenger message)
    {
        if (message is not TimeEvent { interval: 1 } || expireTime_ == DateTime.MinValue) return;
        if (TimeHelper.GetUtcNow() > expireTime_) Hide();
        else remainingTime_.text = TimeHelper.GetRemainText(expireTime_);
    }

    void IDesigned.Design()
    {
        Looks.Panel(SceneObject, "inset");
        TooltipLooks.Column(SceneObject, 2, new(14, 14, 10, 10));
        var head = TooltipLooks.Row(new SceneObject("head", SceneObject, ui: true), SceneObject, 26);
        Looks.Write(type_, TextRole.Label, 17, Alignment.MiddleLeft).Fill(head, 0, 0, 100, 0);
        Looks.Write(value_, TextRole.Value, 19, Alignment.MiddleRight, Color.Hex("7DE040")).Fill(head, 120, 0, 0, 0);
        Line(remainingTimeObj_, remainingTime_, "hourglass");
        Line(remainingCountObj_, remainingCount_, "ticket");
        Line(applyPlaceObj_, applyPlace_, "map");
    }

    private void Line(SceneObject line, QelText text, string icon)
    {
        line.Clear().SetActive(true);
        TooltipLooks.Row(line, SceneObject, 24);
        Looks.Icon(line, "icon", Theme.Icon(icon)).Put(line, Alignment.MiddleLeft, 0, 0, 20, 20);
        text.Fill(line, 28, 0, 0, 0);
        Looks.Write(text, TextRole.Note, 16, Alignment.MiddleLeft);
    }
}
