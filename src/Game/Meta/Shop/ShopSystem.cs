/// <summary>The shop's rules. So far it has no shelf to offer.</summary>
public sealed class ShopSystem : SingletonObject<ShopSystem>
{
    public void OpenPopupShelf_ADFree()
    {
    }
}
