/*
 * Carries the id of the pool that UIGachaRoleCardPreviewView lists.
 */
namespace Game.Meta;

public sealed class UIGachaRoleCardPreviewModel(int pool) : UIModel
{
    public int poolID { get; } = pool;
}
