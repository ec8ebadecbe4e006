/*
 * Declares the guild war's field as a pending window, where a value change only leads to
 * Pending.Note.
 */
using System.Numerics;
using Host;

[Pending("the guild war's field")]
public class uGuildWar_Field : UIBase
{
    [Pending("the guild war's field")]
    public void OnValueChange(Vector2 vector, float density) => Pending.Note();
}
