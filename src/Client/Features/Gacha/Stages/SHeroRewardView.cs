using DesignConfig;
using Host;
using Qel.Shared;

/// <summary>The stage for a hero who was chosen with a ticket.</summary>
public class SHeroRewardView : QelScenelet, Qel.View.IView
{
    [Set] public Camera? camera_;

    public Camera? Camera => camera_;

    public void Init(int unitIndex)
    {
        if (UnitTable.table_.FindData(unitIndex) is not { } unit)
        {
            QelDebug.LogError("UnitTable is null");
            return;
        }
        UIManager.OpenUI(
            eUIType.lobby_HeroRewardView_Popup,
            new uHeroRewardView_Popup.Param(unitIndex, GlobalDataConfig.Config.heroRewardViewWaitClose)
        );
        GetComponent<HeroPresenter>()!.Show(UnitSkinTable.GetData(unit.Skin));
    }

    public void Release()
    {
        UIManager.CloseUI(eUIType.lobby_HeroRewardView_Popup);
        GetComponent<HeroPresenter>()!.Release();
    }
}
