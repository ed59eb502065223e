# The few commands that the folders' CMakeLists use.
find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)

find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()

# One cache for all checkouts that lie side by side.
find_program(CCACHE ccache)
if(CCACHE)
  get_filename_component(CHECKOUTS ${CMAKE_SOURCE_DIR}/.. ABSOLUTE)
  set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CHECKOUTS} CCACHE_NOHASHDIR=1
      CCACHE_INODECACHE=1 CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
  add_compile_options(-fpch-preprocess)
endif()

if(QUIVEL_BATCHES)
  file(WRITE ${CMAKE_BINARY_DIR}/pch.cpp "")
  add_library(pch OBJECT ${CMAKE_BINARY_DIR}/pch.cpp)
  target_precompile_headers(pch PRIVATE ${CMAKE_SOURCE_DIR}/cmake/pch.h)
endif()

function(quivel_common target)
  if(QUIVEL_BATCHES)
    target_precompile_headers(${target} REUSE_FROM pch)
  endif()
endfunction()

# quivel_library(name [FOLDERS a b] [EXCEPT c d] [USES libraries...] [PACKAGES pkg-config names...])
# All .cpp files of this folder, or of the FOLDERS named; a new file needs no entry anywhere. EXCEPT: folders that are
# libraries of their own. Several files are compiled at a time, so their file-local names must differ.
function(quivel_library name)
  cmake_parse_arguments(A "" "" "FOLDERS;EXCEPT;USES;PACKAGES" ${ARGN})
  if(NOT A_FOLDERS)
    set(A_FOLDERS .)
  endif()
  set(sources)
  foreach(folder ${A_FOLDERS})
    file(GLOB_RECURSE found CONFIGURE_DEPENDS ${CMAKE_CURRENT_SOURCE_DIR}/${folder}/*.cpp)
    list(APPEND sources ${found})
  endforeach()
  list(FILTER sources EXCLUDE REGEX "/main[.]cpp$")  # those are programs
  foreach(folder ${A_EXCEPT})
    list(FILTER sources EXCLUDE REGEX "^${CMAKE_CURRENT_SOURCE_DIR}/${folder}/")
  endforeach()
  if(NOT sources)
    add_library(${name} INTERFACE)
    target_include_directories(${name} INTERFACE ${CMAKE_SOURCE_DIR}/src)
    target_link_libraries(${name} INTERFACE ${A_USES})
    return()
  endif()
  add_library(${name} STATIC ${sources})
  target_include_directories(${name} PUBLIC ${CMAKE_SOURCE_DIR}/src)
  target_link_libraries(${name} PUBLIC ${A_USES} Threads::Threads)
  foreach(package ${A_PACKAGES})
    if(NOT TARGET PkgConfig::${package})
      pkg_check_modules(${package} REQUIRED IMPORTED_TARGET GLOBAL ${package})
      # Their definitions (SDL's _REENTRANT) would not fit the shared precompiled header.
      set_property(TARGET PkgConfig::${package} PROPERTY INTERFACE_COMPILE_OPTIONS "")
    endif()
    target_link_libraries(${name} PUBLIC PkgConfig::${package})
  endforeach()
  if(QUIVEL_BATCHES)
    set_target_properties(${name} PROPERTIES UNITY_BUILD ON UNITY_BUILD_BATCH_SIZE 8)
    # Routines and lambdas in headers of a batch: this compiler takes their file for another one.
    target_compile_options(${name} PRIVATE -Wno-subobject-linkage)
  endif()
  quivel_common(${name})
endfunction()

# quivel_program(name USES libraries...): one .cpp or all of this folder.
function(quivel_program name)
  cmake_parse_arguments(A "" "" "SOURCES;USES" ${ARGN})
  add_executable(${name} ${A_SOURCES})
  target_link_libraries(${name} PRIVATE ${A_USES})
  quivel_common(${name})
endfunction()
