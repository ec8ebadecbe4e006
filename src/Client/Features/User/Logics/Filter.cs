namespace Qel.Repositories
{
    public class Filter : IRepository
    {
        public readonly HeroFilter heroFilter_ = new();
        public readonly HeroFilter heroDisassembleFilter_ = new();
    }
}

namespace Qel.Logics
{
    /// <summary>Filters that several screens share.</summary>
    public class Filter : BaseLogic<Filter>
    {
        public HeroFilter? HeroFilter => QelLogic.Repository<Repositories.Filter>()?.heroFilter_;
        public HeroFilter? HeroDisassembleFilter => QelLogic.Repository<Repositories.Filter>()?.heroDisassembleFilter_;
    }
}
