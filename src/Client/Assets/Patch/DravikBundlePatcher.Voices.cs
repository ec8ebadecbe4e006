using System.Collections;
using BundleSystem.Datas;

namespace Qel.Patch;

public partial class DravikBundlePatcher
{
    public IEnumerator CheckVoiceDownload()
    {
        if (VoicePopup.IsSelected) yield break;
        var list = new BundleList();
        yield return CoCheckList(list);
        SetLocalBundle();
        confirm = eConfirm.none;
        CheckVoicePopup(Size(eBundleGroup.Voice_Kor), Size(eBundleGroup.Voice_Eng), Size(eBundleGroup.Voice_Jpn));
        while (confirm == eConfirm.none) yield return null;

        float Size(eBundleGroup group)
        {
            list.MarkForUpdate(localBundleList!, group);
            return CalcTotalMegaBytesForUpdate(list);
        }
    }

    public void CheckVoicePopup(float kor, float eng, float jpn) => VoicePopup.Open(kor, eng, jpn, 4033, 4032, () => confirm = eConfirm.ok);
}
