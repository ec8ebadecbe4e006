using Qel.Shared.SkillFormula;

namespace Data.Tests;

public class SkillFormulaTests
{
    sealed class Unit(int hp, int maxHP) : IStatus
    {
        public float this[StatusType type] => (int)type + 0.1f;
        public float BaseCriticalDamage => 150;
        public int HP => hp;
        public int MaxHP => maxHP;
    }

    [Theory]
    [InlineData(TokenType.Operand, "2.1")]
    [InlineData(TokenType.Multiply, "1")]
    [InlineData(TokenType.Level, "7")]
    [InlineData(TokenType.Level_Treasure, "8")]
    [InlineData(TokenType.Rank, "9")]
    [InlineData(TokenType.HP, "7.1")]
    [InlineData(TokenType.CriticalDefence, "21.1")]
    [InlineData(TokenType.LostHPRate, "0.75")]
    [InlineData(TokenType.Target_CurrentHP, "30")]
    [InlineData(TokenType.Target_CurrentHPRate, "0")]
    [InlineData(TokenType.Target_CooldownRate, "17.1")]
    [InlineData((TokenType)99, "1")]
    public void A_parameter_is_a_constant_or_what_its_token_stands_for(TokenType token, string value)
    {
        var row = new SkillFormulaValueTable { TokenType3 = (short)token, Value3 = 2.1f };

        Assert.Equal(decimal.Parse(value, System.Globalization.CultureInfo.InvariantCulture), row.GetParam(3, 7, 8, 9, new Unit(50, 200), new Unit(30, 0)));
    }
}
