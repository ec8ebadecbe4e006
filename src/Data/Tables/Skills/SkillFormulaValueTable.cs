using Qel.Shared.SkillFormula;

/// <summary>The formula behind the value of the hit with the same key, and its ten parameters.</summary>
[Table(7)]
public partial class SkillFormulaValueTable
{
    public partial int Index { get; set; }
    public partial int FuncHashCode { get; set; }
    public partial short TokenType1 { get; set; }
    [Default(1)] public partial float Value1 { get; set; }
    public partial short TokenType2 { get; set; }
    [Default(1)] public partial float Value2 { get; set; }
    public partial short TokenType3 { get; set; }
    [Default(1)] public partial float Value3 { get; set; }
    public partial short TokenType4 { get; set; }
    [Default(1)] public partial float Value4 { get; set; }
    public partial short TokenType5 { get; set; }
    [Default(1)] public partial float Value5 { get; set; }
    public partial short TokenType6 { get; set; }
    [Default(1)] public partial float Value6 { get; set; }
    public partial short TokenType7 { get; set; }
    [Default(1)] public partial float Value7 { get; set; }
    public partial short TokenType8 { get; set; }
    [Default(1)] public partial float Value8 { get; set; }
    public partial short TokenType9 { get; set; }
    [Default(1)] public partial float Value9 { get; set; }
    public partial short TokenType10 { get; set; }
    [Default(1)] public partial float Value10 { get; set; }

    public TokenType eTokenType1 => (TokenType)TokenType1;
    public TokenType eTokenType2 => (TokenType)TokenType2;
    public TokenType eTokenType3 => (TokenType)TokenType3;
    public TokenType eTokenType4 => (TokenType)TokenType4;
    public TokenType eTokenType5 => (TokenType)TokenType5;
    public TokenType eTokenType6 => (TokenType)TokenType6;
    public TokenType eTokenType7 => (TokenType)TokenType7;
    public TokenType eTokenType8 => (TokenType)TokenType8;
    public TokenType eTokenType9 => (TokenType)TokenType9;
    public TokenType eTokenType10 => (TokenType)TokenType10;
}
