namespace Game.Battle;

/// <summary>Hides layers from the camera for as long as anyone wants them hidden.</summary>
public sealed class CameraUtilsManager : SingletonObject<CameraUtilsManager>
{
    private readonly HashSet<(int Mask, object Holder)> _hidden = [];

    public void HideLayer(int layerMask, object holder)
    {
        _hidden.Add((layerMask, holder));
        Refresh();
    }

    public void ShowLayer(int layerMask, object holder)
    {
        _hidden.Remove((layerMask, holder));
        Refresh();
    }

    private void Refresh() =>
        GameCamera.GetInstance().Camera.CullingMask = _hidden.Aggregate(Layers.All, (seen, hold) => seen & ~hold.Mask);
}
