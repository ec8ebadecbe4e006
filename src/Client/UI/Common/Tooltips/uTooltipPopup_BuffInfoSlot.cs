using Host;
using Qel.Helpers;
using QelNotify;
using static Kit;

/// <summary>One buff: what it does, how long and where. It goes when its time is over.</summary>
public class uTooltipPopup_BuffInfoSlot : uFrameBase, ILook
{
    [Ui] private Image icon_;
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
        UIBase.FindIcon(Transform)?.At(row.BuffIconFolder).Get(row.BuffIconPrefebName, icon_);
        value_.text = string.Format(Texts.PlusPercent.zorSystemString(), row.BuffRateValue);
        expireTime_ = row.TimeLimit >= 1 ? buff.ExpireTime : DateTime.MinValue;
        Write(remainingTimeObj_, remainingTime_, row.TimeLimit >= 1, () => TimeHelper.GetRemainText(expireTime_));
        Write(
            remainingCountObj_,
            remainingCount_,
            row.StageLimit >= 1,
            () => string.Format(Texts.Stages.zorSystemString(), buff.RemainCount)
        );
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

    Box ILook.Look() =>
        Strip(
                Picture(out icon_, size: 52),
                Column(
                        Row(
                                Value(out type_),
                                Line(out remainingTimeObj_, out remainingTime_, "hourglass"),
                                Line(out remainingCountObj_, out remainingCount_, "ticket")
                            )
                            .Gap(12),
                        Label(out applyPlace_).Tint(Theme.Muted).As(out applyPlaceObj_)
                    )
                    .Tight()
                    .Left()
                    .Grow(),
                Heading(out value_).Sized(Letters.Title).Tint(QelColor.UpDeltaColor).Right()
            );

    private static Box Line(out SceneObject line, out QelText text, string icon) =>
        Row(Picture(icon, 20), Label(out text).Tint(Theme.Muted)).Tight().Hug().As(out line);
}
