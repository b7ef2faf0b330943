namespace Game.UI;

/// <summary>The rules of a mode: the keys of heading and text, and the height that the text may take.</summary>
public sealed class UIManorInfoModel(string title, string content, float height = 1000) : UIModel
{
    public string Title { get; } = title;

    public string Content { get; } = content;

    public float BgHeight { get; } = height;
}
