using Host;
using Qel.Objects;
using Qel.Shared;

/// <summary>Attack, defence and life of a unit.</summary>
public class uTooltipPopup_UnitStatInfo : QelUIScenelet, IDesigned
{
    [Ui] private QelText attackValue_;
    [Ui] private QelText defenseValue_;
    [Ui] private QelText hpValue_;

    /// <param name="isDungeonMonster">Makes no difference.</param>
    public void Init(Qel.Objects.Hero? hero, bool isDungeonMonster)
    {
        if (hero is null) return;
        Write(attackValue_, StatusType.Attack);
        Write(defenseValue_, StatusType.Defence);
        Write(hpValue_, StatusType.HP);

        void Write(QelText text, StatusType type) => text.text = Utill.GetNumericString((int)MathF.Floor(hero.GetStatusValue(type)));
    }

    void IDesigned.Design()
    {
        (QelText Text, string Icon)[] values = [(attackValue_, "sword"), (defenseValue_, "shield"), (hpValue_, "heart")];
        for (int i = 0; i < values.Length; i++)
        {
            var plate = Looks.Plate(SceneObject, values[i].Icon, "pill");
            (plate.Rect.AnchorMin, plate.Rect.AnchorMax) = (new(i / 3f, 0), new((i + 1) / 3f, 1));
            (plate.Rect.OffsetMin, plate.Rect.OffsetMax) = (new(i == 0 ? 0 : 5, 0), new(i == 2 ? 0 : -5, 0));
            Looks.Icon(plate, "icon", Theme.Icon(values[i].Icon)).Put(plate, Alignment.MiddleLeft, 10, 0, 32, 32);
            values[i].Text.Fill(plate, 46, 2, 18, 2);
            Looks.Write(values[i].Text, TextRole.Value, 21);
        }
    }
}
