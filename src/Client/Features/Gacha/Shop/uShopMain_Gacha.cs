using Host;
using static Kit;

[Pending("the summon tab")]
public class uShopMain_Gacha : uFrameBase, ILook
{
    Box ILook.Look() => Column(Space());

    public void Init(uShopMain.OpenGachaMenuType menu) => Pending.Note();
}
