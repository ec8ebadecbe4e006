/*
 * Looks the filter up in the repository on each access, giving null when no repository is found.
 */
namespace Qel.Logics;

public partial class Filter
{
    public HeroFilter? HeroDisassembleFilter => QelLogic.Repository<Repositories.Filter>()?.heroDisassembleFilter_;
}
