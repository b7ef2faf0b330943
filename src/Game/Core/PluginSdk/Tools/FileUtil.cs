using System.Text;

namespace VURUD.Util;

/// <summary>Writes, moves, copies, collects and removes files and folders; metadata files end in ".meta".</summary>
public static class FileUtil
{
    private const string MetaExtension = ".meta";

    private static readonly string[] NeverBuilt = [MetaExtension, ".DS_Store", "~"];

    /// <summary>Moves a file and makes the target's folder; an existing target is an error unless it may be overwritten.</summary>
    public static void MoveFile(string oldFilePath, string newFilePath, bool overwrite)
    {
        if (File.Exists(oldFilePath) && Path.GetFullPath(oldFilePath) != Path.GetFullPath(newFilePath))
        {
            MakeFolderOf(newFilePath);
            File.Move(oldFilePath, newFilePath, overwrite);
        }
    }

    public static bool CreateTextFile(string? path, string data) => CreateFile(path, Encoding.UTF8.GetBytes(data));

    /// <summary>Writes a whole file and tells whether that worked; if not, the old file is still there.</summary>
    public static bool CreateFile(string? path, byte[] data)
    {
        if (string.IsNullOrEmpty(path))
        {
            return false;
        }

        MakeFolderOf(path);
        try
        {
            Replace(path, data);
            Log.Info("File written: " + path);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"File written fail: {path}  ---:{error.Message}");
            return false;
        }
    }

    /// <summary>Makes an empty file unless there is one.</summary>
    public static void CreateFile(string path)
    {
        if (!File.Exists(path))
        {
            MakeFolderOf(path);
            File.Create(path).Dispose();
        }
    }

    /// <summary>At every moment the file holds either the whole old content or the whole new one.</summary>
    public static void Replace(string path, byte[] data)
    {
        var temporary = $"{path}.{Guid.NewGuid():N}.tmp";
        try
        {
            File.WriteAllBytes(temporary, data);
            File.Move(temporary, path, overwrite: true);
        }
        finally
        {
            File.Delete(temporary);
        }
    }

    /// <summary>Collects the files of a folder and then those of its sub-folders, if the filter lets them pass.</summary>
    public static void RecursivePath(string path, Dictionary<string, string>? filter, List<string> fileList)
    {
        if (!Directory.Exists(path))
        {
            return;
        }

        fileList.AddRange(Directory.GetFiles(path).Where(file => CanBuild(file, filter)));
        foreach (var folder in Directory.GetDirectories(path))
        {
            RecursivePath(folder, filter, fileList);
        }
    }

    /// <summary>
    /// Whether a file passes a filter, which maps a part of the path to the extensions allowed there; metadata and backups never do.
    /// </summary>
    public static bool CanBuild(string filePath, Dictionary<string, string>? filters)
    {
        if (NeverBuilt.Any(filePath.Contains))
        {
            return false;
        }

        foreach (var (part, extensions) in filters ?? [])
        {
            if (filePath.Contains(part))
            {
                return Path.GetExtension(filePath) is { Length: > 0 } extension && extensions.Contains(extension);
            }
        }

        return true;
    }

    public static void DeleteDirectory(string path)
    {
        if (Directory.Exists(path))
        {
            Directory.Delete(path, recursive: true);
        }
    }

    /// <summary>Deletes an empty folder and its metadata file; with <paramref name="check"/> the folder may be missing.</summary>
    public static void DeleteAssetFolder(string? path, bool check)
    {
        if (!string.IsNullOrEmpty(path) && (!check || Directory.Exists(path)))
        {
            Directory.Delete(path);
            File.Delete(path + MetaExtension);
        }
    }

    /// <summary>Deletes all that a folder holds.</summary>
    public static void ClearFolder(string path)
    {
        if (!Directory.Exists(path))
        {
            return;
        }

        Array.ForEach(Directory.GetDirectories(path), DeleteDirectory);
        Array.ForEach(Directory.GetFiles(path), File.Delete);
    }

    /// <summary>Copies a folder over another one, which must not lie inside it.</summary>
    public static void CopyFolder(string? srcDir, string? destDir, bool skipMeta)
    {
        if (string.IsNullOrEmpty(srcDir) || string.IsNullOrEmpty(destDir))
        {
            return;
        }

        if (IsWithin(destDir, srcDir))
        {
            throw new IOException($"The folder {srcDir} cannot be copied into itself, to {destDir}.");
        }

        Directory.CreateDirectory(destDir);
        foreach (var file in Directory.GetFiles(srcDir).Where(file => !skipMeta || !file.EndsWith(MetaExtension, StringComparison.Ordinal)))
        {
            File.Copy(file, Path.Combine(destDir, Path.GetFileName(file)), overwrite: true);
        }

        foreach (var folder in Directory.GetDirectories(srcDir))
        {
            CopyFolder(folder, Path.Combine(destDir, Path.GetFileName(folder)), skipMeta);
        }
    }

    /// <summary>Whether a folder is missing or holds nothing but metadata files, in its sub-folders too.</summary>
    public static bool IsEmptyFolder(string path) =>
        !Directory.Exists(path)
            || Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories).All(file => Path.GetExtension(file).Contains("meta"));

    private static void MakeFolderOf(string path) => Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);

    private static bool IsWithin(string path, string folder)
    {
        var relative = Path.GetRelativePath(folder, path);
        return relative.Split(Path.DirectorySeparatorChar)[0] != ".." && !Path.IsPathRooted(relative);
    }
}
