namespace Game.Assets;

/// <summary>Stands for what draws a node, with its materials.</summary>
public sealed class AsyncRenderer(AsyncGameObject owner) : AsyncComponent<Visual>(owner)
{
    private Shader _cached = Shader.Plain;

    /// <summary>Remembers the first material's shader for <see cref="ResetCachedShader"/>.</summary>
    public void CacheShader() => Call(static (it, self) => self._cached = it.Materials[0].Shader, this);

    public void SetShader(Shader shader) => Call(static (it, shader) => it.Materials[0].Shader = shader, shader);

    public void ResetCachedShader() => Call(static (it, self) => it.Materials[0].Shader = self._cached, this);

    public void SetColor(string propertyName, Color color) => SetColor(0, propertyName, color);

    /// <summary>Does nothing if there are not so many materials.</summary>
    public void SetColor(int matIndex, string propertyName, Color color) => Call(
        static (it, its) =>
        {
            if (its.matIndex < it.Materials.Count)
            {
                it.Materials[its.matIndex].SetColor(its.propertyName, its.color);
            }
        },
        (matIndex, propertyName, color));

    public void SetFloat(string propertyName, float val) =>
        Call(static (it, its) => it.Materials[0].SetFloat(its.propertyName, its.val), (propertyName, val));

    protected override Visual Make() => new SpriteRenderer();
}
