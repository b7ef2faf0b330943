/*
 * Carries the table id of the spirit to the tip window.
 */
namespace Game.Events.Fair;

public sealed class UIActivityMysticTipModel(int mysticID) : UIModel
{
    public int MysticID { get; } = mysticID;
}
