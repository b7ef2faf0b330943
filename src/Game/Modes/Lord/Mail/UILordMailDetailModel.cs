/*
 * Hands the tapped report to the detail view, which looks up its current copy.
 */
namespace Game.Modes.Lord;

public sealed class UILordMailDetailModel(LordMailData mail) : UIModel
{
    public LordMailData mailData { get; } = mail;
}
