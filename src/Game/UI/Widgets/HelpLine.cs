namespace Game.UI;

/// <summary>A card with a picture and a paragraph, for a window that explains something.</summary>
public sealed class HelpLine : Image
{
    public string Icon { set => Parts.Picture.Show(value); }

    public string WordsKey { set => Parts.Words.Key = value; }

    private HelpLineComponents Parts => field ??= HelpLineComponents.Bind(this);
}
