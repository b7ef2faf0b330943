/*
 * Carries the id of the chosen spirit to the detail window.
 */
namespace Game.Events.Fair;

public sealed class UIActivityThemeMysticDetailModel(int id) : UIModel
{
    public int ID { get; } = id;
}
