/*
 * Tells the toy box which role it is opened for.
 */
namespace Game.Growth;

public sealed class UIToyModel(int roleId) : UIModel
{
    public int roleId { get; } = roleId;
}
