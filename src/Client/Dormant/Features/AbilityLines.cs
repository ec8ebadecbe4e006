using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

public class uItemStatus_ExtraSlot : uItemDetails_abilitySlot
{
    public void Init(long serial, long heroId, int optionIndex) => InitExtraStatus(heroId, serial, optionIndex);
}

/// <summary>All options of a piece.</summary>
public class uItemDetails_abilityInfo : Component, ILook
{
    private const int MostOptions = 5;

    [Ui] private List<uItemDetails_abilitySlot> statList_;

    private long serial_ = -1, heroId_;

    Box ILook.Look() => Column(Several(out statList_, MostOptions)).Tight();

    public void Init(long serial, long heroId)
    {
        (serial_, heroId_) = (serial, heroId);
        if (uItemStatus_Slot.Find(heroId, serial) is null) QelDebug.LogError($"[ serial : {serial}] item is null");
        else UpdateList();
    }

    public void UpdateList()
    {
        for (int i = 0; i < statList_.Count; i++) statList_[i].InitExtraStatus(heroId_, serial_, i);
    }
}
