using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>Heroes whom the chosen summon can bring stand beside its keeper. The one in the middle is the star: larger, and in a light of
/// his own.</summary>
/// <remarks>The children are the places. The first is the keeper's, if there is one.</remarks>
public class SummonHeroes : QelScenelet
{
    /// <summary>The light of the star's place.</summary>
    [Set] private SceneObject shine_ = null!;

    /// <summary>The light behind whoever stands farthest from the book.</summary>
    [Set] private SceneObject light_ = null!;

    [Set] private Camera eye_ = null!;

    private const float Dusk = 0.5f, FirstGreeting = 0.4f, GreetingTime = 7;

    /// <summary>Darkens the place around the best that can be summoned.</summary>
    private SceneObject dusk_ = null!;

    private readonly List<KnightObject> shown_ = [];
    private KnightContainer models_ = null!;
    private List<UnitTable> wished_ = [];
    private int firstPlace_;
    private bool isBringing_;
    private StepTask? greeting_;

    protected override void OnCreated()
    {
        models_ = GetComponent<KnightContainer>()!;
        dusk_ = Rendering.RenderManager.CreateCameraFilter(eye_, Rendering.FilterType.DarkCircle);
        var pass = dusk_.GetComponent<ScreenPass>()!;
        (pass.Amount, pass.Colour) = (Dusk, Theme.Ink with { A = pass.Colour.A });
    }

    protected override void OnEnabled() => Listen<SetShopMainSpineModel>(OnChosen);

    protected override void OnDisabled()
    {
        ListenNoMore();
        isBringing_ = false;
    }

    protected override void OnDestroyed() => SendAway();

    private void OnChosen(SetShopMainSpineModel wanted)
    {
        StopTask(greeting_);
        SendAway();
        dusk_.SetActive(wanted.townContents == TownContents.Gacha);
        var kind = wanted.treasureType;
        wished_ = wanted.townContents == TownContents.Gacha && kind.GivesHeroes() ? SummonPrizes.HeroesOf(kind) : [];
        firstPlace_ = SummonPrizes.HasKeeper(kind) ? 1 : 0;
        if (!isBringing_) StartTask(Bring());
    }

    /// <summary>Loads one hero at a time, however fast the player chooses something else.</summary>
    private IEnumerator Bring()
    {
        isBringing_ = true;
        while (shown_.Count < wished_.Count)
        {
            var wished = wished_;
            var hero = wished[shown_.Count];
            var loading = QelAsync.Pop();
            models_.PopAsync(hero.Skin, loading, true);
            while (!loading.isDone) yield return null;
            var model = loading.obj as KnightObject;
            loading.PushSelf();
            if (model == null) wished.Remove(hero);
            else if (wished != wished_) models_.Push(model);
            else Place(model!, hero);
        }
        // Together, or they would pop up one after another.
        shown_.ForEach(Appear);
        isBringing_ = false;
    }

    private void Place(KnightObject model, UnitTable hero)
    {
        var place = Transform.Children[firstPlace_ + shown_.Count];
        shown_.Add(model);
        model.SetHero(hero);
        place.AddChildObjectImmediate(model.gameObject);
        model.Spawn(place.Position, Quaternion.Identity);
        model.gameObject.SetActive(false);
    }

    private void Appear(KnightObject model)
    {
        // The scene may have ended while others were still on their way.
        if (model == null || shine_ == null || light_ == null) return;
        model.gameObject.SetActive(true);
        model.PlayAnim(eAniPrefix.idle);
        if (model.modelData is { } data) Rendering.RenderManager.ChangeLayer(data);
        if (model.transform.Parent == light_.Transform.Parent) light_.SetActive(true);
        if (model.transform.Parent != shine_.Transform.Parent) return;
        shine_.SetActive(true);
        greeting_ = StartTask(Greet(model));
    }

    /// <summary>The star stands there in triumph, and leaps again and again.</summary>
    private static IEnumerator Greet(KnightObject star)
    {
        yield return new WaitSeconds(FirstGreeting);
        while (star != null)
        {
            star.PlayAnim(eAniPrefix.win, notify: false, notifyAnimEnd: false);
            yield return new WaitSeconds(GreetingTime);
        }
    }

    private void SendAway()
    {
        if (shine_ != null) shine_.SetActive(false);
        if (light_ != null) light_.SetActive(false);
        foreach (var model in shown_)
        {
            // The scene may have ended it already.
            if (model == null) continue;
            model.StopAnim();
            if (model.modelData is { } data) Rendering.RenderManager.RecoveryLayer(data);
            model.Release();
            models_.Push(model);
        }
        shown_.Clear();
    }
}
