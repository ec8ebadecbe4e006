using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>What a disassembly has brought in all.</summary>
[Template("uis/kor/lobby/result_disassemble_material"), Window(eUIType.lobby_HeroDisassemble_MaterialResult)]
public partial class uDisassemble_Result_Material : UIBase, ILook
{
    public record Param(long selectedHeroId, int gainSkillStone, int gainHeroPotential);

    [Ui] private Gain skillStone_, heroPotential_;
    private Param? gains;

    Box ILook.Look() => ResultSheet(
        Title("title"), OnClose, Row(Widget(out skillStone_).Grow(), Widget(out heroPotential_).Grow()));

    public override IEnumerator OnOpenUI(object? param)
    {
        gains = param as Param;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        skillStone_.Show(ItemCode.SkillStone, gains?.gainSkillStone ?? 0);
        heroPotential_.Show(ItemCode.HeroPotential, gains?.gainHeroPotential ?? 0);
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Reward, false);
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        UIManager.CloseUI(this);
        Qel.Scene.SceneManager.instance!.ChangePriviousView(null);
    }

    private sealed class Gain : CardHolder
    {
        [Ui] private QelText itemName, held, gained;

        public override Box Look() =>
            Panel(
                Layers(Place(ShopLooks.Rays(420, 0.5f)), Row(Card(out iconTrans_, 120)).Center()).On("well").As(out RectMask _).Height(156),
                Heading(out itemName).Center(),
                Title(out gained).Sized(44f).Tint(QelColor.UpDeltaColor),
                Row(Note("uDisassemble_Result_Material.held"), Label(out held)).Center()
            );

        public void Show(int item, int count)
        {
            uItemCardFunc.InitItem_(itemSlot, item, count);
            itemName.text = ItemTable.GetData(item).ItemName.zorString(eZorStringType.Level);
            (held.text, gained.text) = (Utill.GetNumericString(GrowthCards.Held(item)), $"+{Utill.GetNumericString(count)}");
        }
    }
}
