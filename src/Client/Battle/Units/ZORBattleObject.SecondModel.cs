using System.Collections;
using Host;
using Qel;
using Qel.Shared;
using Rendering;

// A unit whose skill transforms it keeps the other model hidden below itself.
public partial class ZORBattleObject
{
    private const string Trace = "[QEL] : ZORBattleObject : ";

    private ModelData firstModelData_ = null!;
    private ModelData? secondModelData_;

    /// <summary>The skills that a unit's row names, in the order in which they are looked through and loaded.</summary>
    public static List<int> SkillsOf(UnitTable unit) =>
        [
            unit.UltimateSkill,
            unit.PasSkill01,
            unit.PasSkill02,
            unit.PasSkill03,
            unit.PasSkill04,
            unit.PasSkill05,
            unit.ActSkill,
            unit.ActSkill2,
            unit.RankSkill,
        ];

    public List<int> SkillListForSecondModel()
    {
        if (UnitTable != null) return SkillsOf(UnitTable);
        QelDebug.Log("LoadSecondModel() - UnitTable != null");
        return [];
    }

    public void LoadSecondModel(List<int> skills) => _ = skills.Exists(LoadSecondModelBySkillTable);

    public bool LoadSecondModelBySkillTable(int skillIndex) =>
        skillIndex > 0
        && SkillTable.table_.FindData(skillIndex) is { } skill
        && Array.Exists(
            [skill.SkillHit01, skill.SkillHit02, skill.SkillHit03, skill.SkillHit04, skill.SkillHit05],
            LoadSecondModelBySkillHitTable
        );

    public bool LoadSecondModelBySkillHitTable(int hitIndex)
    {
        HashSet<int> seen = [];
        for (; hitIndex > 0 && SkillHitTable.table_.FindData(hitIndex) is { } hit; hitIndex = hit.AddSkillHit)
        {
            if (!seen.Add(hitIndex))
            {
                QelDebug.LogError($"{Trace}LoadSecondModelBySkillHitTable : AddSkillHit data is recursive. (Index: {hitIndex})");
                break;
            }
            if (hit.eSkillType != SkillType.Metamorphoses || hit.eSkillTarget != SkillTarget.Self) continue;
            foreach (int result in (int[])[hit.AddSkillResult1, hit.AddSkillResult2, hit.AddSkillResult3, hit.AddSkillResult4])
            {
                if (SkillResultTable.table_.FindData(result)?.Model is not { Length: > 0 } model) continue;
                LoadSecondModelData(model);
                return true;
            }
            QelDebug.Log(Trace + "LoadSecondModel : Not exist model data : is none");
        }
        return false;
    }

    public void LoadSecondModelData(string modelName) => Dispatcher.BattleLoading.Invoke(new Steps(CoLoadSecondModelData(modelName)));

    /// <summary>Changes into the second model, or back. Where that is missing the unit stays as it is.</summary>
    public void OnChangeModel(bool isDoChange)
    {
        var next = isDoChange ? secondModelData_ : firstModelData_;
        if (next == null)
        {
            QelDebug.LogError($"{Trace}OnChangeModel : Not found {(isDoChange ? "second" : "first")} model : {Name}");
            return;
        }
        RenderManager.RemoveActorShadow(ModelData);
        Show(next);
        RenderManager.AddActorShadow(next);
    }

    private void Show(ModelData model)
    {
        ModelData.SceneObject.SetActive(false);
        ModelData = model;
        model.SceneObject.SetActive(true);
        AnimPlayer.Init(this, null);
        RenderManager.ApplyFillLight(model);
        ShowOutline();
    }

    private IEnumerator CoLoadSecondModelData(string modelName)
    {
        var load = new CharacterLoad(modelName);
        yield return load.Run();
        if (this == null) yield break;
        if (load.Template == null)
        {
            QelDebug.LogError($"There is no second model '{modelName}'.");
            yield break;
        }
        if (load.Controller == null) QelDebug.LogError("CoLoadSecondModelData() loaded contoller is null");
        var made = load.Make(SceneObject);
        secondModelData_ = made.GetComponentInChildren<ModelData>(includeInactive: true)!;
        secondModelData_.SetModelInfo(modelName, eAniPrefix.idle);
        secondModelData_.SetLayerRecursively(SceneObject.Layer);
        made.SetActive(false);
    }
}
