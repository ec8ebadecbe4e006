using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>Beside the keeper stand heroes whom the chosen summon can bring. Its children are the places, of which the first is the keeper's.</summary>
public class SummonHeroes : QelScenelet
{
    private readonly List<KnightObject> shown_ = [];
    private KnightContainer models_ = null!;
    private int wish_;

    protected override void OnCreated() => models_ = GetComponent<KnightContainer>()!;
    protected override void OnEnabled() => Listen<SetShopMainSpineModel>(OnChosen);
    protected override void OnDisabled() => ListenNoMore();
    protected override void OnDestroyed() => SendAway();

    private void OnChosen(SetShopMainSpineModel wanted)
    {
        SendAway();
        wish_++;
        if (wanted.townContents == TownContents.Gacha && wanted.treasureType.GivesHeroes())
            StartTask(Bring(SummonPrizes.HeroesOf(wanted.treasureType), SummonPrizes.HasKeeper(wanted.treasureType) ? 1 : 0, wish_));
    }

    private IEnumerator Bring(List<UnitTable> heroes, int firstPlace, int wish)
    {
        var places = Transform.Children.Skip(firstPlace).ToList();
        foreach (var (place, hero) in places.Zip(heroes))
        {
            var loading = QelAsync.Pop();
            models_.PopAsync(hero.Skin, loading, true);
            while (!loading.isDone) yield return null;
            var model = loading.obj as KnightObject;
            loading.PushSelf();
            if (model == null) continue;
            if (wish != wish_)
            {
                models_.Push(model);
                yield break;
            }
            shown_.Add(model!);
            model!.SetHero(hero);
            place.AddChildObjectImmediate(model.gameObject);
            model.Spawn(place.Position, Quaternion.Identity);
            model.gameObject.SetActive(true);
            model.PlayAnim(eAniPrefix.idle);
        }
    }

    private void SendAway()
    {
        foreach (var model in shown_)
        {
            // The scene may have ended it already.
            if (model == null) continue;
            model.StopAnim();
            model.Release();
            models_.Push(model);
        }
        shown_.Clear();
    }
}
