/*
 * Carries the season pass whose offers the detail panel shows and buys.
 */
namespace Game.Meta;

public sealed class UIPassDetailModel(ISeasonPass pass) : UIModel
{
    public ISeasonPass Pass { get; } = pass;
}
