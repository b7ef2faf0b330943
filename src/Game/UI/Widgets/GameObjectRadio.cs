namespace Game.UI;

/// <summary>Shows exactly one of its children, such as the pages of a tab bar or the states of a slot.</summary>
public sealed class GameObjectRadio : Widget
{
    /// <summary>The position of the child that is shown; any other number hides all.</summary>
    public int Val
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < Children.Count; i++)
            {
                Children[i].Active = i == value;
            }
        }
    }

    protected override void OnBuilt() => Val = Val;
}
