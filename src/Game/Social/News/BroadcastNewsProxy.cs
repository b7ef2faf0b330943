/// <summary>The world news. So far it is closed for every player, so nothing is announced.</summary>
public sealed class BroadcastNewsProxy : SingletonObject<BroadcastNewsProxy>
{
    public void GotCommonItem(int itemId)
    {
    }
}
