using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

/// <summary>Asks SDL for the language, because the runtime is built without culture data.</summary>
internal static class SystemLocale
{
    public static unsafe string Read()
    {
        int count = 0;
        var locales = SDL_GetPreferredLocales(&count);
        string? language = count > 0 ? Marshal.PtrToStringUTF8((nint)locales[0]->language) : null;
        string? country = count > 0 ? Marshal.PtrToStringUTF8((nint)locales[0]->country) : null;
        SDL_free(locales);
        return language == null ? Desktop.DefaultLocale : country == null ? language : $"{language}-{country}";
    }
}
