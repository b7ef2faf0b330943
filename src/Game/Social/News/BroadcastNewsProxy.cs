/// <summary>The world news. So far it is closed for every player, so nothing is announced.</summary>
public sealed class BroadcastNewsProxy : SingletonObject<BroadcastNewsProxy>
{
    public void AddEquip(int propID)
    {
    }

    public void GotRole(int roleID)
    {
    }

    public void RoleUpStar(int roleID, int star)
    {
    }

    public void GotCommonItem(int itemId)
    {
    }
}
