namespace Game.UI;

/// <summary>Somebody who lives on the upper edge of a <see cref="Window"/>, beside its sign, with the thing he works at.</summary>
public sealed class WindowKeeper : Row
{
    private WindowKeeperComponents Parts => field ??= WindowKeeperComponents.Bind(this);

    public string Figure { set => Parts.Keeper.Figure = value; }

    public string Motion { set => Parts.Keeper.Motion = value; }

    public string Prop { set => Parts.Work.Show(value); }
}
