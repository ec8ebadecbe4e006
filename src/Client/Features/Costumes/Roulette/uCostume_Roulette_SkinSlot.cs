using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A costume with its picture, its effects and, if it is on sale for a while, the time left.</summary>
public class uCostume_Roulette_SkinSlot : Component, ILook
{
    [Ui] private QelText title_;
    [Ui] private Image wearer_, home_;
    [Ui] private CostumeStats objSkillInfo_;
    [Ui] private SceneObject badge_, buttons_;
    [Ui] private Countdown remainTime_;

    private int skinIndex_;
    private Action<int>? callback_;

    Box ILook.Look() =>
        Panel(
                Value(out title_).Center().Height(48),
                HeroDais.Niche(out wearer_, out home_, 310).Grow(),
                TimeLeft(out remainTime_).As(out badge_),
                Widget(out objSkillInfo_),
                Row(Button(OnCostumeDetail).Neutral().Height(46)).Center().As(out buttons_)
            )
            .Tight()
            .Center();

    public void Init(int skinIndex, CashShopTable? product, Action<int>? callback)
    {
        (skinIndex_, callback_) = (skinIndex, callback);
        if (UnitSkinTable.table_.FindData(skinIndex) is not { } skin)
        {
            QelDebug.LogError($"UnitSkinTable is null! [ index : {skinIndex} ]");
            return;
        }
        title_.SetLevelString(skin.Name);
        wearer_.ShowWearer(home_, skin);
        objSkillInfo_.Show(skin);
        buttons_.SetActive(callback is not null);
        var end = product is null ? null : CostumeRules.SaleEnd(product);
        badge_.SetActive(end > TimeHelper.GetUtcNow());
        if (badge_.ActiveSelf) remainTime_.Until(end!.Value, () => badge_.SetActive(false));
    }

    public void OnCostumeDetail() => callback_?.Invoke(skinIndex_);
}
