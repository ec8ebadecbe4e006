using Host;
using Qel.Shared;
using static Kit;

/// <summary>A value of a hero where his values are what there is to be proud of: large, with a drawing of its own.</summary>
public class uHeroStatus_GreatSlot : uHeroStatus_Slot, ILook
{
    private const float Number = 34;

    [Ui] private Image sign_;

    Box ILook.Look() =>
        Row(
                Picture(out sign_, size: 42),
                Label(out statusName_).Sized(Letters.Large),
                Note(out addValue_).Tint(QelColor.UpDeltaColor).Grow(),
                Value(out statusValue_).Sized(Number).Tint(Theme.Gold).Edged().Right()
            )
            .Gap(14)
            .On("inset")
            .Pad(16, 4)
            .Height(58)
            .As(out background_);

    public override void Init(long heroId, StatusType statusType, eUIType uiType, bool isResult)
    {
        base.Init(heroId, statusType, uiType, isResult);
        string sign = statusType switch
        {
            StatusType.Attack => "sword",
            StatusType.Defence => "shield",
            StatusType.HP => "heart",
            _ => "medal",
        };
        Looks.Show(sign_, Theme.Icon(sign));
    }
}
