/*
 * Hands the visit to the view of the chapter's map.
 */
namespace Game.Modes.Urban;

public sealed class UICityWarMainModel(CityWarSystem visit) : UIModel
{
    public CityWarSystem Visit { get; } = visit;
}
