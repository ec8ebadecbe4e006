using Host;
using Qel.Events.ActiveSkill;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify.Battle;
using static Host.Alignment;
using static HudLooks;

/// <summary>The panel of the party's spirit: its skill, and how many uses the player's essence pays for.</summary>
[Template("uis/kor/battle/battle_pet")]
public class uBattleSpirit : QelUIScenelet, ILook
{
    [Set] private Image icon_ = null!;
    [Set] private QelText spiritName_ = null!, essenceCount_ = null!;
    [Set] private SkillButton skillButton_ = null!;

    private long spiritId_;
    private bool isHideUI;

    public long SpiritId => spiritId_;

    public bool IsActiveLocked
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private BattleSpirit? Unit => BattleSpiritManager.instance == null ? null : BattleSpiritManager.instance.GetSpirit(spiritId_);

    public void SetInfo(long spiritId)
    {
        spiritId_ = spiritId;
        this.Show(spiritId > 0);
        if (spiritId < 1) return;
        if (Unit is not { } spirit) Missing($"spirit : {spiritId}");
        else if (spirit.UnitTable is not { } row) Missing($"unitTable : {spirit.SpiritUnit}");
        else if (SkillTable.table_.FindData(row.ActSkill) is not { } skill) Missing($"active skilldata : {row.ActSkill}");
        else if (UnitSkinTable.table_.FindData(row.Skin) is not { } skin) Missing($"unitSkinTable : {spirit.SpiritUnit}");
        else if (CostOf(spirit) is null) Missing($"spiritSkillCostTable : [ evolve : {spirit.Evolve}, level : {spirit.Level}]");
        else
        {
            spiritName_.SetLevelString(row.Name);
            icon_.ShowPicture(HudPictures.Portrait(skin.Icon));
            skillButton_.SetIcon(skill);
            skillButton_.ShowCooling(0, "");
            Refresh();
            ShowUses();
        }

        static void Missing(string what) => QelDebug.LogError("[QEL] : uBattleSpirit : SetInfo : Not found " + what);
    }

    public void OnClickActiveSkill()
    {
        if (IsActiveLocked || Unit is not { } spirit || spirit.SkillManager.GetActiveSkillDataOfSkillPos(0) is not { } skill) return;
        if (!Qel.Logics.Spirit.instance.CheckSkillUsePossible(spiritId_)) return;
        ActiveSkillEvent.OnClickActiveSkill(eLayer.Spirit, spiritId_, skill.SkillIndex);
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(154).Height(uBattleHero.Height);
        var card = Plate(all, "card", "card").SceneObject;
        spiritName_ = Words(card, nameof(spiritName_), 18).At(UpperCenter, 0, 3, 142, 24);
        icon_ = Icon(Plate(card, "well", "well").At(LowerLeft, 5, 5, 80, 80).SceneObject, nameof(icon_), margin: 2);
        essenceCount_ = Words(card, nameof(essenceCount_), 18, Theme.Gold).At(UpperRight, 6, 31, 59, 24);
        skillButton_ = SkillButton.Design(Node(card, "skill").At(LowerRight, 6, 5, TouchSize, TouchSize));
        return look;
    }

    protected override void OnCreated()
    {
        skillButton_.Clicked = OnClickActiveSkill;
        Listen<ActiveSkillEvent>(OnActiveSkillEvent);
        Listen<ItemEvent>(item =>
        {
            if (item.ItemEventType is ItemEventType.RemoveItem or ItemEventType.UpdateItem) ShowUses();
        });
        Listen<BattleHideUI>(message =>
        {
            if (isHideUI = message.isHideUI) skillButton_.HideEffects();
            Refresh();
        });
    }

    private static SpiritSkillCostTable? CostOf(BattleSpirit spirit) =>
        Qel.Logics.Spirit.instance.GetSpiritSkillCostTable(spirit.Evolve, spirit.Level);

    private void ShowUses()
    {
        long held = Qel.Logics.Item.instance.GetItemListByItemSubType(ItemSubType.SpiritEssence).Sum(static stack => (long)stack.Count);
        essenceCount_.text =
            "x" + Utill.GetNumericString(Unit is { } spirit && CostOf(spirit) is { Essence: > 0 } cost ? held / cost.Essence : 0);
    }

    private void Refresh()
    {
        skillButton_.Interactable = skillButton_.IsReady && !IsActiveLocked;
        skillButton_.ShowReadyEffect(!isHideUI && !IsActiveLocked && IsActiveAndEnabled);
    }

    private void OnActiveSkillEvent(ActiveSkillEvent message)
    {
        if (message.UniqueId != spiritId_ || Unit is not { } spirit || spirit.GetLayer() != message.Layer) return;
        switch (message.EventType)
        {
            case ActiveSkillEventType.ReadyActiveSkill:
                skillButton_.SetReady(true);
                break;
            case ActiveSkillEventType.ProgressActiveSkill when message.Rate < 1:
                skillButton_.ShowCooling(message.Rate, ((int)message.LeftTime).ToString());
                break;
            case ActiveSkillEventType.ExecuteActiveSkill:
                skillButton_.ShowCooling(0, "");
                if (!isHideUI) skillButton_.PlayFireEffect();
                break;
        }
        Refresh();
    }
}
