/*
 * Holds one HeroFilter in a repository and hands it to logic code, or null while there is no such
 * repository.
 */
namespace Qel.Repositories
{
    public partial class Filter : IRepository
    {
        public readonly HeroFilter heroFilter_ = new();
    }
}

namespace Qel.Logics
{
    /// <summary>Filters that several screens share.</summary>
    public partial class Filter : BaseLogic<Filter>
    {
        public HeroFilter? HeroFilter => QelLogic.Repository<Repositories.Filter>()?.heroFilter_;
    }
}
