/*
 * Brings single models onto the stage and takes them off again. Each SetModel first sends the
 * present model back through ReturnModel, then starts CoLoadKnightObject with its own way to
 * fetch, place and animate the new one. Loading takes several frames, so the task compares its
 * copy of wish with the field after each wait and gives up once somebody else was asked for.
 */
using System.Collections;
using System.Numerics;
using Host;
using Qel;
using Qel.Logics;

public partial class HeroGrowthManager
{
    /// <summary>Counts who was asked for, so that a model that comes late isn't shown.</summary>
    private int wish;
    /// <summary>
    /// Hide reads this and collects the container only at 0.
    /// </summary>
    private int runningLoads;

    public void SetModel(long heroId, bool isMaxEvolve, bool isSuccess)
    {
        // Comes before the checks, so that even an id of 0, as Hide passes, clears the stage and
        // cancels a load under way.
        ReturnModel();
        if (heroId < 1 || Hero.instance.GetHero(heroId) is not { SkinTable: { } own } hero)
            return;
        var skin = isMaxEvolve ? EvolvedSkin(hero) ?? own : own;
        StartTask(
            CoLoadKnightObject(
                load => knightContainer_.PopAsync(skin.Index, load, false),
                true,
                model =>
                {
                    model.SetHero(hero);
                    Place(model);
                },
                model => model.PlayGrowthResultAni(isSuccess),
                () =>
                    QelDebug.LogError(
                        $"해당 캐릭터의 모델이 없습니다. ( UnitSkinTable Index : <color=red>{skin.Index}</color>, model : <color=yellow>{skin.Model}</color> )"
                    )
            )
        );
    }

    public void SetModel(UnitTable? unitTable, int skinIndex, bool isVoice)
    {
        ReturnModel();
        if (unitTable is null) return;
        // With -1 the unit's usual Skin is taken.
        if (skinIndex < 0) skinIndex = unitTable.Skin;
        if (UnitSkinTable.table_.FindData(skinIndex) is null)
        {
            QelDebug.LogError($"Cannot find UnitSkinTable data (index : {skinIndex})");
            return;
        }
        StartTask(CoLoadKnightObject(load => knightContainer_.PopAsync(skinIndex, load, true), true,
            model =>
            {
                model.SetHero(unitTable);
                Place(model);
            }, model => model.PlayHeroDetailTouchAni(true, isVoice, false)));
    }

    public void SetModel(int unitIndex, string modelName, float scale)
    {
        ReturnModel();
        if (unitIndex <= 0) return;
        StartTask(CoLoadKnightObject(load => knightContainer_.PopAsyncSpineModel(unitIndex, modelName, load, true), false, model =>
        {
            model.SetHero(UnitSkinTable.GetData(UnitTable.GetData(unitIndex).Skin));
            // Stand alone, without Place: this model gets neither the zoom's position nor its
            // scale, only the scale passed in.
            Stand(model);
            model.PlayAnim(eAniPrefix.idle);
            model.transform.LocalScale = new(scale);
        }));
    }

    private void ReturnModel()
    {
        // Raised even when no model stands here, since one may still be loading.
        wish++;
        if (model_ == null) return;
        model_.StopAnim();
        if (model_.modelData is { } data)
        {
            // Undoes what Place and LightUp did to the model, because the container may hand it
            // out again elsewhere.
            data.ShowShadow(true);
            foreach (var body in data.usedMeshRenderer_)
            {
                body.ClearColor("rim");
                body.ClearNumber("rim");
            }
        }
        knightContainer_.Push(model_);
        model_ = null;
    }

    /// <summary>At the top of his growth a hero may wear something of his own.</summary>
    private static UnitSkinTable? EvolvedSkin(Qel.Objects.Hero hero)
    {
        int item = hero.UnitTable?.EvolveSkin ?? 0;
        return item > 0 && ItemTable.table_.FindData(item) is { } row ? UnitSkinTable.table_.FindData((int)row.TypeValue) : null;
    }

    private IEnumerator CoLoadKnightObject(
        Action<QelAsync> pop,
        bool showsWaiting,
        Action<KnightObject> place,
        Action<KnightObject>? play = null,
        Action? missing = null
    )
    {
        int asked = wish;
        runningLoads++;
        UIBlocking.On(showsWaiting);
        try
        {
            // A request overtaken during this frame ends before it asks the container for
            // anything.
            yield return null;
            if (asked != wish) yield break;
            var loading = QelAsync.Pop();
            pop(loading);
            while (!loading.isDone) yield return null;
            var loaded = loading.obj as KnightObject;
            loading.PushSelf();
            if (loaded == null)
            {
                missing?.Invoke();
                yield break;
            }
            if (asked != wish)
            {
                // Came too late: model_ may already belong to the newer request, so this one goes
                // straight back to the container.
                knightContainer_.Push(loaded);
                yield break;
            }
            model_ = loaded;
            place(loaded!);
            yield return null;
            // Nothing to push here, as model_ was already set and ReturnModel has taken it back.
            if (asked != wish) yield break;
            play?.Invoke(loaded!);
        }
        finally
        {
            // Runs on each yield break too, so the count and the blocking are undone on every way
            // out.
            runningLoads--;
            UIBlocking.Off();
        }
        // Reached only when the model was placed and still wanted a frame later; a yield break
        // above skips it.
        callback_?.Invoke();
    }

    private void Place(KnightObject model)
    {
        var data = model.modelData!;
        data.ShowShadow(false);
        transformForAngleY_ = model.transform;
        // The order matters: Stand puts the model at heroPos_, its position then feeds
        // ResetZoomValue, and that works out the scale and xZoomPos_ used below.
        StandStraight();
        Stand(model);
        oriHeroModelPos_ = model.transform.Position with { Z = heroPos_.Position.Z };
        ResetZoomValue(data);
        model.transform.LocalScale = scaleZoom_;
        // Subtracting the offset moves the model by (-1.9, 2.5, 20): from (0, 0, 0) it comes to
        // stand at that point.
        model.transform.Position = xZoomPos_ - heroDetailZoomOffset_;
    }

    // The stage's camera sees nobody but who stands here.
    private void Stand(KnightObject model)
    {
        heroPos_.AddChildObjectImmediate(model.gameObject);
        model.Spawn(heroPos_.Position, Quaternion.Identity);
        model.gameObject.SetActive(true);
        model.SetLayerRecursively(heroPos_.SceneObject.Layer);
    }
}
