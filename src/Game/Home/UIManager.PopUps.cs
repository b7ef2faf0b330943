namespace Game.UI;

// A guide that starts has the street to itself.
public sealed partial class UIManager
{
    public bool IsNotPopView() => !Array.Exists(UIManagerExtension.DefaultPopViewsNameList, PanelIsOpen);

    public void ClosePopView() => Array.ForEach(UIManagerExtension.DefaultPopViewsNameList, Close);
}
