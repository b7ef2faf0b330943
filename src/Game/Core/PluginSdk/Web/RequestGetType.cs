namespace VURUD.Plugin;

/// <summary>What a GET request fetches.</summary>
public enum RequestGetType
{
    Text = 0,
    Texture = 1,
    AssetBundle = 2,
}
