/*
 * Hands the same constellation id to the info view and the bonus list.
 */
namespace Game.Growth;

public sealed class UICollectionInfoModel(int id) : UIModel
{
    public int ID { get; } = id;
}
