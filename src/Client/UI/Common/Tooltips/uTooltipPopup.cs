using System.Collections;
using Host;
using Qel.Consts;
using Qel.Logics;
using DataSetType = TooltipPopupData.DataSetType;
using static Kit;

/// <summary>
/// The details of whatever the player has touched: one panel at a time, made for the kind of thing. A tooltip that is
/// opened from another one stands in a window of its own above it.
/// </summary>
[Template("uis/kor/common/common_info_popup")]
[Window(eUIType.common_TooltipPopup), Window(eUIType.common_TooltipPopup_Multi, UILoadInfo.ParamFlag.multi)]
public partial class uTooltipPopup : UIBase, ILook
{
    public enum eTooltipContentsType
    {
        UnitInfo, EquipItemInfo, NormalItemInfo, LearningBookInfo, UnitStoryInfo, RelationStoryInfo, SkillInfo, UnitItemInfo,
        DungeonStoryInfo, HeroDamageArmorTypeInfo, SimpleInfo, SimpleInfoDark, BuffInfo,
    }

    [Ui] private Transform contentsTrans_;
    [Ui] private BlurredBackground veil_;

    private SceneObject? content_;

    public uTooltipPopup() => layer_ = eUILayer.layer_popup;

    /// <param name="isMulti">Above a tooltip that stays open.</param>
    public static void OpenUI(TooltipPopupData tooltipData, bool isMulti) =>
        UIManager.OpenUI<uTooltipPopup>(isMulti ? eUIType.common_TooltipPopup_Multi : eUIType.common_TooltipPopup, window =>
        {
            if (window == null) return;
            tooltipData.isMulti_ = isMulti;
            window.SetUI(tooltipData);
        });

    public void SetUI(TooltipPopupData data)
    {
        var type = data.contensType_;
        if (!SetContents(type)) return;
        switch (type)
        {
            case eTooltipContentsType.UnitInfo: Fill<uTooltipPopup_UnitInfo>(type.ToString(), panel => ShowUnit(panel, data)); break;
            case eTooltipContentsType.EquipItemInfo:
                Fill<uTooltipPopup_EquipItemInfo>(type.ToString(), panel => ShowEquip(panel, data));
                break;
            case eTooltipContentsType.NormalItemInfo:
                Fill<uTooltipPopup_NormalItemInfo>(type.ToString(), panel => panel.Init(data.tableIndex_));
                break;
            case eTooltipContentsType.LearningBookInfo:
                Fill<uTooltipPopup_LearningBookInfo>("LearningBookInfo", panel => panel.Init(data.tableIndex_));
                break;
            case eTooltipContentsType.UnitStoryInfo:
                Fill<uTooltipPopup_UnitStoryInfo>("UnitStoryInfo", panel => panel.Init(data.tableIndex_));
                break;
            case eTooltipContentsType.RelationStoryInfo:
                Fill<uTooltipPopup_UnitStoryInfo>("RelationShipStoryInfo", panel => panel.InitRelationShip(data.tableIndex_));
                break;
            case eTooltipContentsType.SkillInfo:
                Fill<uTooltipPopup_SkillInfo>("uTooltipPopup_SkillInfo", panel => ShowSkill(panel, data));
                break;
            case eTooltipContentsType.DungeonStoryInfo:
                Fill<uTooltipPopup_DungeonStoryInfo>("DungeonStoryInfo", panel => panel.Init(data.tableIndex_));
                break;
            case eTooltipContentsType.HeroDamageArmorTypeInfo:
                Fill<uTooltipPopup_HeroDamageArmorTypeInfo>("HeroDamageArmorTypeInfo", panel => ShowMark(panel, data));
                break;
            case eTooltipContentsType.SimpleInfo:
                Fill<uTooltipPopup_SimpleInfo>("uTooltipPopup_SimpleInfo", panel => panel.Init(data.title_, data.desc_, data.unitTable));
                break;
            case eTooltipContentsType.SimpleInfoDark:
                Fill<uTooltipPopup_SimpleInfoDark>("uTooltipPopup_SimpleInfoDark", panel => panel.ShowTooltip(data.title_, data.desc_));
                break;
            case eTooltipContentsType.BuffInfo when data.buff_ is { } buff:
                Fill<uTooltipPopup_BuffInfo>("uTooltipPopup_BuffInfo", panel => panel.Init(buff));
                break;
        }
    }

    /// <summary>Puts the panel of that kind in place of the one that is there.</summary>
    public bool SetContents(eTooltipContentsType type)
    {
        ClearContents();
        content_ = UIManager.CreateUIObject(ContentsLoadInfo.ContentsToPath(type), contentsTrans_);
        contentsTrans_.SceneObject.GetOrAddComponent<ThemeColour>().Colour = AreaColours.Of(ContentsLoadInfo.ContentsToPath(type));
        // What stands beside the touched thing leaves the screen as it is.
        veil_.Enabled = type == eTooltipContentsType.UnitInfo;
        return content_ != null;
    }

    public void ClearContents()
    {
        if (content_ != null) Destroy(content_);
        content_ = null;
    }

    public void OnClose()
    {
        ClearContents();
        UIManager.CloseUI(this);
    }

    public override IEnumerator OnCreateUI(object? param)
    {
        yield return null;
    }

    public override void OnDestroyUI()
    {
        ClearContents();
        base.OnDestroyUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    /// <summary>Places an element beside the last touch.</summary>
    public static void CalcTooltipPosition(Transform transform)
    {
        if (transform is UIRect panel) BesideTouch.Place(panel, 30, 20);
    }

    /// <summary>Moves an element back that has grown over the edge.</summary>
    internal static void KeepOnScreen(Transform transform)
    {
        if (transform is UIRect panel) BesideTouch.Keep(panel);
    }

    /// <summary>Closes the tooltip that a panel stands in; panels also stand in other windows.</summary>
    internal static void CloseAround(Component panel)
    {
        var window = panel.Transform.GetComponentInParent<uTooltipPopup>(includeInactive: true);
        if (window != null) window.OnClose();
    }

    private void Fill<T>(string name, Action<T> fill) where T : Component
    {
        var panel = content_!.GetComponent<T>();
        if (panel == null) QelDebug.LogError($"content component is null! [ contentType : {name} ]");
        else fill(panel);
    }

    private static void ShowUnit(uTooltipPopup_UnitInfo panel, TooltipPopupData data)
    {
        switch (data.eDataSetType_)
        {
            case DataSetType.UniqueId: panel.Init(data.uniqueId_); break;
            case DataSetType.TableIndex:
                int tier = UnitTable.GetData(data.tableIndex_).Tier;
                panel.Init(
                    data.tableIndex_,
                    data.level_,
                    data.evolve_ != -1 ? data.evolve_
                        : tier < 5 ? tier
                        : HeroConst.HeroBookMaxEvolve
                );
                break;
            case DataSetType.Hero: panel.Init(data.hero_); break;
            case DataSetType.HeroProfile: panel.Init(data.heroProfile_); break;
            case DataSetType.HeroBrief: panel.Init(data.heroBrief_); break;
        }
    }

    private static void ShowEquip(uTooltipPopup_EquipItemInfo panel, TooltipPopupData data)
    {
        switch (data.eDataSetType_)
        {
            case DataSetType.EquipItem: panel.Init(data.equipItem_, data.enableSelectOption_); break;
            case DataSetType.TableIndex: panel.Init(data.tableIndex_, data.enableSelectOption_); break;
            case DataSetType.UniqueId: panel.Init(data.uniqueId_, data.enableSelectOption_); break;
        }
    }

    private static void ShowSkill(uTooltipPopup_SkillInfo panel, TooltipPopupData data)
    {
        switch (data.eDataSetType_)
        {
            case DataSetType.Hero when data is { hero_: { } hero, skillTable: { } skill }:
                panel.ShowSkillTooltip(hero, skill.Index, hero.GetSkillOfSkillId(skill.Index)?.Level ?? 1, data.isRaidBoss_);
                break;
            case DataSetType.TableIndex: panel.ShowSkillTooltip(data.tableIndex_); break;
            case DataSetType.None when data is { unitTable: { } unit, skillTable: { } skill }:
                panel.ShowSkillTooltip(unit, skill.Index, 1, data.isRaidBoss_);
                break;
        }
    }

    private static void ShowMark(uTooltipPopup_HeroDamageArmorTypeInfo panel, TooltipPopupData data)
    {
        if (data.unitTable is not { } unit) return;
        if (data.isHeroDamageType_) panel.ShowTooltip(unit.eDamageType, data.isMulti_);
        else panel.ShowTooltip(unit.eArmorType, data.isMulti_);
    }

    Box ILook.Look()
    {
        veil_ = Box.Backdrop("shade").AddComponent<BlurredBackground>();
        veil_.Dusk = 0.5f;
        return Layers(Cover(OnClose).Tint(Theme.Shade with { A = 0.4f }), Layers().As(out contentsTrans_));
    }
}
