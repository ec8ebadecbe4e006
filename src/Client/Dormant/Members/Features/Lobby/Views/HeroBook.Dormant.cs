/*
 * Leaves the hero info through GoBack, whatever value isOpenDisassemble has.
 */
namespace Qel.View.Action;

public partial class HeroBook
{
    public static void OnExitHeroInfo(bool isOpenDisassemble) => GoBack();
}
